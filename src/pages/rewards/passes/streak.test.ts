/*
 * Checks the streak against a clock set just after midnight, where a few minutes decide which day
 * a check-in belongs to.
 */
import { expect, it } from 'vitest';
import { HOUR } from '@/tools/durations';
import { endsStreak, streakSlots, withCheckin } from './streak';

/**
 * One minute into the day in Hong Kong, so 0.1 hours earlier is already yesterday, at 23:55, and
 * 25 hours earlier is two days back.
 */
const JUST_PAST_MIDNIGHT = Date.parse('2026-03-10T00:01+08:00');

// A star marks a lit day. A full run from yesterday starts over with nothing lit, while a count of
// 0 with a check-in today shows as a full run. A count of 4 is not valid and gives no slots.
it.each([
  [0, undefined, 'today tomorrow dayAfterTomorrow'],
  [3, 1, 'today tomorrow dayAfterTomorrow'],
  [2, 25, 'today tomorrow dayAfterTomorrow'],
  [1, 0, '*today tomorrow dayAfterTomorrow'],
  [1, 1, '*yesterday today tomorrow'],
  [2, 0, '*yesterday *today tomorrow'],
  [2, 0.1, '*dayBeforeYesterday *yesterday today'],
  [3, 0, '*dayBeforeYesterday *yesterday *today'],
  [0, 0, '*dayBeforeYesterday *yesterday *today'],
  [4, 0, ''],
])('a run of %d whose last check-in was %s hours ago shows "%s"', (NumOfCheckinDay, hours, strip) => {
  const info = {
    NumOfCheckinDay,
    CheckinDate: hours === undefined ? null : JUST_PAST_MIDNIGHT - hours * HOUR,
  };
  const slots = streakSlots(info, JUST_PAST_MIDNIGHT).map(({ day, isLit }) => `${isLit ? '*' : ''}${day}`);
  expect(slots.join(' ')).toBe(strip);
});

it.each([
  [2, '2026-03-09T23:59+08:00', true],
  [2, '2026-03-10T00:00+08:00', false],
  [2, '2026-03-08T23:59+08:00', false],
  [1, '2026-03-09T23:59+08:00', false],
])(
  'after %d days in a row, the last on %s, the next check-in earns a pass: %s',
  (NumOfCheckinDay, date, earns) => {
    // The date comes as text or as number, and both forms of the same moment must give the same
    // answer.
    for (const CheckinDate of [date, Date.parse(date)])
      expect(endsStreak({ NumOfCheckinDay, CheckinDate }, JUST_PAST_MIDNIGHT)).toBe(earns);
  },
);

// After a full run of 3 the count returns to 1, as it does after a missed day.
it.each([
  [0, '2026-03-09T23:59+08:00', 1],
  [1, '2026-03-09T23:59+08:00', 2],
  [2, '2026-03-09T23:59+08:00', 3],
  [3, '2026-03-09T23:59+08:00', 1],
  [2, '2026-03-08T23:59+08:00', 1],
])('a check-in after %d days, the last on %s, makes it %d', (NumOfCheckinDay, CheckinDate, count) => {
  expect(withCheckin({ NumOfCheckinDay, CheckinDate }, JUST_PAST_MIDNIGHT).NumOfCheckinDay).toBe(count);
});
