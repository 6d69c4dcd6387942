import { Colors } from '@/config/Colors';
import type { NewPostPhoto, SharePost } from '@/net/records';
import { FAILED, NOT_YOU } from '../codes';
import { isGiven, numberOf } from '../fields';
import { demand, done, forStudent, type Handler } from '../handlers';
import type { HttpRoutes } from '../http';
import { NOTE_TITLES, noteRatio, type Post } from '../seeds/posts';
import type { World } from '../world';
import { presign } from './files';

const getSharePosts: Handler = ({ UID, PID, skip, recordSize }, { world, caller }) => {
  const fits = (wanted: unknown, value: number) => !isGiven(wanted) || Number(wanted) === value;
  const posts = world.posts
    .filter((post) => !post.awaitsPhotos && fits(UID, post.UID) && fits(PID, post.PID))
    .sort((one, other) => other.LastUpdate - one.LastUpdate)
    .slice(numberOf(skip))
    .slice(0, numberOf(recordSize));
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

const postOf = ({ posts }: World, PID: unknown): Post => {
  const post = posts.find((each) => each.PID === Number(PID));
  demand(post, FAILED);
  return post;
};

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
    demand(
      post.ImageList.every((_, place) => world.files.has(`posts/${post.PID}/${place}`)),
      FAILED,
    );
    post.awaitsPhotos = false;
    return done();
  }),
  'posts/userLikePost': forStudent(({ ID }, { PID, isLike }, { world }) => {
    const post = postOf(world, PID);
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
    Object.assign(ownPost(world, ID, PID), { Content: textOf(Content), LastUpdate: Date.now() });
    return done();
  }),
  'posts/deletePost': forStudent(({ ID }, { PID }, { world }) => {
    world.posts.splice(world.posts.indexOf(ownPost(world, ID, PID)), 1);
    return done();
  }),
};

const PAPERS = [Colors.LogoLight, Colors.OrangeExtraLight, '#FFF6D9', '#E8F1FF'];

/** A page of handwritten notes, as seen from afar. */
const notePicture = (title: string, place: number) => () => {
  const height = 200 / noteRatio(place);
  const strokes = Array.from({ length: Math.floor((height - 70) / 20) }, (_, line) => {
    const colour = line % 3 === 1 ? Colors.PeachOrange : Colors.TagBorderGrey;
    return `<rect x="22" y="${64 + 20 * line}" width="${156 - ((line * 37 + place * 13) % 70)}" height="6" rx="3" fill="${colour}"/>`;
  });
  return {
    type: 'image/svg+xml',
    body: `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="${height}" viewBox="0 0 200 ${height}" font-family="sans-serif">
      <rect width="200" height="${height}" fill="${PAPERS[place % PAPERS.length]}"/>
      <text x="22" y="44" font-size="18" font-weight="bold" fill="${Colors.Trousers}">${title}</text>${strokes.join('')}</svg>`,
  };
};

export const postRoutes: HttpRoutes = Object.fromEntries(
  NOTE_TITLES.map((title, place) => [`GET /app/img/posts/${place}.svg`, notePicture(title, place)]),
);
