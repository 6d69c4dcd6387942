import type { SharePost } from '@/net/records';

const UNKNOWN_RATIO = 0.5625;
const CAPTION = 35;

export const coverOf = (post: SharePost) => post.ImageList?.find(({ isCover }) => isCover);

export const coverRatio = (post: SharePost): number => coverOf(post)?.aspectRatio || UNKNOWN_RATIO;

/** Adds each post to the column that is shorter so far. The heights come from the posts' data, not from pictures. */
export const inTwoColumns = (posts: readonly SharePost[], screenWidth: number) => {
  const columns = { left: [] as SharePost[], right: [] as SharePost[] };
  const heights = { left: 0, right: 0 };
  for (const post of posts) {
    const side = heights.left <= heights.right ? 'left' : 'right';
    columns[side].push(post);
    heights[side] += screenWidth / coverRatio(post) + CAPTION;
  }
  return columns;
};
