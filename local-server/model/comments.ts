import type { StudentCommentRecord } from '@/net/records';
import { userOf, type World } from '../world';

/** Stores a comment. The tutor's rating becomes the average of all comments. */
export const addComment = (world: World, comment: StudentCommentRecord): void => {
  world.comments.push(comment);
  const stars = world.comments.filter(({ TID }) => TID === comment.TID).map(({ Rank }) => Rank);
  Object.assign(userOf(world, comment.TID).profile, {
    Rank: stars.reduce((sum, rank) => sum + rank) / stars.length,
    RankCount: stars.length,
  });
};
