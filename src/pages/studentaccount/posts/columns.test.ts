/*
 * Checks how `inTwoColumns` spreads posts of different heights over the columns.
 */
import { expect, test } from 'vitest';
import { inTwoColumns } from './columns';

test('a post joins the shorter column, the left one on a tie', () => {
  // At width 375 the heights with captions are 410, 785, 410 and 410. Post 2 goes left (410
  // against 785), post 3 right (785 against 820).
  const posts = [1, 0.5, 1, 1].map((aspectRatio, PID) => ({
    PID,
    UID: 1,
    ImageList: [{ URL: '', aspectRatio, isCover: true }],
  }));
  expect(inTwoColumns(posts, 375)).toMatchObject({
    left: [{ PID: 0 }, { PID: 2 }],
    right: [{ PID: 1 }, { PID: 3 }],
  });
});
