import { Colors } from '@/config/Colors';
import type { SharePost } from '@/net/records';
import { FAILED } from '../codes';
import { isGiven, numberOf } from '../fields';
import { demand, done, forStudent, type Handler } from '../handlers';
import type { HttpRoutes } from '../http';
import { NOTE_TITLES, noteRatio } from '../seeds/posts';

const getSharePosts: Handler = ({ UID, PID, skip, recordSize }, { world, caller }) => {
  const fits = (wanted: unknown, value: number) => !isGiven(wanted) || Number(wanted) === value;
  const posts = world.posts
    .filter((post) => fits(UID, post.UID) && fits(PID, post.PID))
    .sort((one, other) => other.LastUpdate - one.LastUpdate)
    .slice(numberOf(skip))
    .slice(0, numberOf(recordSize));
  return done(
    posts.map(
      ({ likedBy, ImageList, ...post }): SharePost => ({
        ...post,
        ImageList: ImageList.map((picture) => ({ ...picture, URL: new URL(picture.URL, world.host).href })),
        isLiked: Number(likedBy.some((ID) => ID === caller?.ID)),
        numOfLikes: likedBy.length,
      }),
    ),
  );
};

const userLikePost = forStudent(({ ID }, { PID, isLike }, { world }) => {
  const post = world.posts.find((each) => each.PID === Number(PID));
  demand(post, FAILED);
  post.likedBy = [...post.likedBy.filter((other) => other !== ID), ...(isLike ? [ID] : [])];
  return done();
});

export const postHandlers: Record<string, Handler> = {
  'posts/getSharePosts': getSharePosts,
  'posts/userLikePost': userLikePost,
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
