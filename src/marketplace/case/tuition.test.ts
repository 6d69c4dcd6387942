/*
 * Checks `tuitionOf` by overriding one base set of lessons in each row.
 */
import { expect, test } from 'vitest';
import { tuitionOf } from './tuition';

const lessons = { CaseType: 5, Price: 300, HourPerLesson: 1.5, NumOfClass: 2 };

// The base gives 300 × 1.5 × 2 = 900; without a usable `NumOfClass` it is 1800, as for four
// lessons.
test.each([
  [{}, 900],
  [{ NumOfClass: 0 }, 1800],
  [{ NumOfClass: undefined }, 1800],
  [{ CaseType: 4 }, 600],
  [{ Price: 150, NumOfClass: 4, TutorialMode2: 1, TutorialMode3: 3 }, 2700],
  [{ Price: null }, undefined],
  [{ HourPerLesson: Number.NaN }, undefined],
])('the tuition of %o is %s', (change, tuition) => {
  expect(tuitionOf({ ...lessons, ...change })).toBe(tuition);
});
