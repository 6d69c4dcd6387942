/*
 * Checks both sides of each limit: a missing count earns the same as 4 lessons, 27.775 is rounded
 * to 27.78, and 20 lessons keep the highest rate.
 */
import { expect, it } from 'vitest';
import { earnedScholarship } from './scholarship';

it('earns a scholarship by the length of the course, to the cent', () => {
  const lessons = [undefined, 4, 5, 10, 11, 20];
  expect(lessons.map((count) => earnedScholarship(1111, count))).toEqual([
    22.22, 22.22, 27.78, 27.78, 33.33, 33.33,
  ]);
});
