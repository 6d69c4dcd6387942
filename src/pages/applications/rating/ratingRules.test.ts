/*
 * Starts from one matched, charged and unrated room, changes a little of it in each row and checks
 * the badge and the question separately at a fixed time.
 */
import { expect, test } from 'vitest';
import { DAY } from '@/tools/durations';
import { type RatedRoom, ratingOffer } from './ratingRules';

/**
 * A case without a skip counts as put off at time 0, so this must be at least one day, or such
 * rows would come out as skipped.
 */
const NOW = 100 * DAY;

// Two rows pin down the end of the pause: a skip at NOW - DAY + 1 lasts until NOW + 1 and still
// holds, while one at NOW - DAY ends exactly at NOW and is over.
test.each<[string, Partial<RatedRoom>, number | undefined, boolean, boolean]>([
  ['charged', {}, undefined, true, true],
  ['not charged', { ChargeStatus: 0 }, undefined, false, false],
  ['no word on a rating', { isAddComment: undefined }, undefined, false, false],
  ['skipped today', {}, NOW - DAY + 1, false, false],
  ['skipped a day ago', {}, NOW - DAY, true, true],
  ['a course to come', { CaseType: 1, LessonDateTime: [{ Time: NOW + 1 }] }, undefined, true, false],
  [
    'an uncharged course',
    { CaseType: 1, ChargeStatus: 0, LessonDateTime: [{ Time: 1 }] },
    undefined,
    false,
    true,
  ],
])('%s', (_, room, skipped, hasBadge, isAsked) => {
  const matched = { ID: 1, Status: 99, isAddComment: false, ChargeStatus: 1, ...room };
  expect(ratingOffer(matched, { 1: skipped }, NOW)).toMatchObject({ hasBadge, isAsked });
});
