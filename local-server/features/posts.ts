/*
 * Keeps the students' shared posts in world.posts and draws the note pictures of the sample ones.
 * A new post starts hidden: addNewSharePost hands out upload links, the client uploads, and
 * ackPostUploadCompleted shows the post once its files are there. Both steps must build the same
 * file key from the post's id and the photo's place. The other handlers look a post up and change
 * it in place.
 */
import { Colors } from '@/config/Colors';
import type { NewPostPhoto, SharePost } from '@/net/records';
import { FAILED, NOT_YOU } from '../codes';
import { isGiven, numberOf } from '../fields';
import { demand, done, forStudent, type Handler } from '../handlers';
import type { HttpRoutes } from '../http';
import { picture } from '../letters';
import { NOTES, noteRatio, type Post } from '../seeds/posts';
import type { World } from '../world';
import { presign } from './files';

/**
 * Lists visible posts, newest first. The filter makes a new array, so sorting leaves world.posts
 * in its own order.
 */
const getSharePosts: Handler = ({ UID, PID, skip, recordSize }, { world, caller }) => {
  // A filter that isn't given lets any post through.
  const fits = (wanted: unknown, value: number) => !isGiven(wanted) || Number(wanted) === value;
  const posts = world.posts
    .filter((post) => !post.awaitsPhotos && fits(UID, post.UID) && fits(PID, post.PID))
    .sort((one, other) => other.LastUpdate - one.LastUpdate)
    .slice(numberOf(skip))
    .slice(0, numberOf(recordSize));
  // Picture paths are resolved against world.host, while a full URL stays as it is. Without a
  // caller isLiked is 0.
  return done(
    posts.map(
      ({ PID, UID, Content, LastUpdate, likedBy, ImageList }): SharePost => ({
        PID,
        UID,
        Content,
        LastUpdate,
        ImageList: ImageList.map((picture) => ({ ...picture, URL: new URL(picture.URL, world.host).href })),
        isLiked: Number(likedBy.some((ID) => ID === caller?.ID)),
        numOfLikes: likedBy.length,
      }),
    ),
  );
};

/**
 * Returns the stored post itself, so callers' changes to it last. The id may arrive as text.
 */
const postOf = ({ posts }: World, PID: unknown): Post => {
  const post = posts.find((each) => each.PID === Number(PID));
  demand(post, FAILED);
  return post;
};

/**
 * An unknown post answers FAILED, and NOT_YOU is left for a post of somebody else.
 */
const ownPost = (world: World, ID: number, PID: unknown): Post => {
  const post = postOf(world, PID);
  demand(post.UID === ID, NOT_YOU);
  return post;
};

const textOf = (Content: unknown): string => {
  demand(typeof Content === 'string' && Content !== '', FAILED);
  return Content;
};

const addNewSharePost = forStudent(({ ID }, { Content, ImageList }, { world }) => {
  demand(Array.isArray(ImageList), FAILED);
  const photos: NewPostPhoto[] = ImageList;
  // The counter rises before textOf checks the content, so a refused post leaves a gap in the ids.
  const post: Post = {
    PID: ++world.lastPostId,
    UID: ID,
    Content: textOf(Content),
    LastUpdate: Date.now(),
    ImageList: [],
    likedBy: [],
    comments: [],
    awaitsPhotos: true,
  };
  const uploadLinks = photos.map(({ fileName, aspectRatio, isCover }, place) => {
    const { url, presignedUrl } = presign(world, `posts/${post.PID}/${place}`);
    post.ImageList.push({ URL: url, aspectRatio, isCover });
    return { fileName, presignedUrl };
  });
  world.posts.push(post);
  return done({ PID: post.PID, uploadLinks });
});

export const postHandlers: Record<string, Handler> = {
  'posts/getSharePosts': getSharePosts,
  'posts/addNewSharePost': addNewSharePost,
  'posts/ackPostUploadCompleted': forStudent(({ ID }, { PID }, { world }) => {
    const post = ownPost(world, ID, PID);
    // A post without photos passes at once, since every is true for an empty list.
    demand(
      post.ImageList.every((_, place) => world.files.has(`posts/${post.PID}/${place}`)),
      FAILED,
    );
    post.awaitsPhotos = false;
    return done();
  }),
  'posts/userLikePost': forStudent(({ ID }, { PID, isLike }, { world }) => {
    const post = postOf(world, PID);
    // Taking the id out before adding it means a repeated like counts once and a repeated unlike
    // changes nothing.
    post.likedBy = [...post.likedBy.filter((other) => other !== ID), ...(isLike ? [ID] : [])];
    return done();
  }),
  'posts/getPostComments': ({ PID }, { world }) => done(postOf(world, PID).comments),
  'posts/addPostComment': forStudent(({ ID }, { PID, Content }, { world }) => {
    const comment = { UID: ID, Content: textOf(Content), CreateTime: Date.now() };
    postOf(world, PID).comments.push(comment);
    return done(comment);
  }),
  'posts/updatePostDetail': forStudent(({ ID }, { PID, Content }, { world }) => {
    // The new LastUpdate moves an edited post to the top of the list.
    Object.assign(ownPost(world, ID, PID), { Content: textOf(Content), LastUpdate: Date.now() });
    return done();
  }),
  'posts/deletePost': forStudent(({ ID }, { PID }, { world }) => {
    // ownPost refuses an unknown id first. Otherwise indexOf could give -1 and splice would remove
    // the last post.
    world.posts.splice(world.posts.indexOf(ownPost(world, ID, PID)), 1);
    return done();
  }),
};

const PAPERS = [Colors.LogoLight, Colors.OrangeExtraLight, '#FFF6D9', '#E8F1FF'];

/** Draws a page of notes with ruled lines, one of them marked. */
const notePicture = ([title, ...lines]: string[], place: number) => {
  // The width is 200, so a ratio of 0.8 gives a height of 250.
  const height = 200 / noteRatio(place);
  const written = lines.map((line, row) => {
    // Rows stand at 74, 103, 132 and so on, with a rule 8 below the text. The text isn't escaped,
    // so a note can't hold markup characters.
    const y = 74 + 29 * row;
    return `<path d="M14 ${y + 8}h172" stroke="${Colors.TagBorderGrey}" stroke-width=".6"/>
      <text x="14" y="${y}" font-size="13" fill="${row === 1 ? Colors.DimOrange : Colors.Matterhorn}">${line}</text>`;
  });
  return picture(`<svg xmlns="http://www.w3.org/2000/svg" width="200" height="${height}" viewBox="0 0 200 ${height}" font-family="sans-serif">
      <rect width="200" height="${height}" fill="${PAPERS[place % PAPERS.length]}"/>
      <text x="14" y="44" font-size="15" font-weight="bold" fill="${Colors.Trousers}">${title}</text>${written.join('')}</svg>`);
};

/**
 * The place in NOTES sets a picture's address, ratio and paper, so reordering the notes changes
 * them.
 */
export const postRoutes: HttpRoutes = Object.fromEntries(
  NOTES.map((note, place) => [`GET /app/img/posts/${place}.svg`, notePicture(note, place)]),
);
