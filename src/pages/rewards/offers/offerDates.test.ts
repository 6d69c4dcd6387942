/*
 * Checks the lists of offers and the popup on both sides of each date at which they change.
 */
import { expect, it } from 'vitest';
import { isOfferEPopupDue, offersAt } from './offerDates';

// The rows pair the last millisecond before a change with the first moment after it, so an
// inclusive end would fail.
it.each([
  ['2022-09-13T23:59:59.999', 'A referral B D', 'A B C D', false],
  ['2022-09-14T00:00', 'A referral B D E', 'A B C D E', true],
  ['2022-12-31T23:59:59.999', 'A referral B D E', 'A B C D E', true],
  ['2023-01-01T00:00', 'referral', 'C', true],
  ['2023-01-15T00:00', 'referral', 'C', false],
])('at %s in Hong Kong students see %s and tutors %s', (moment, students, tutors, hasPopup) => {
  const time = Date.parse(`${moment}+08:00`);
  expect(offersAt('Student', time).join(' ')).toBe(students);
  expect(offersAt('Tutor', time).join(' ')).toBe(tutors);
  expect(isOfferEPopupDue(4, time)).toBe(hasPopup);
});
