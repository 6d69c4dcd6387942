import { expect, it } from 'vitest';
import { HOUR } from '@/tools/durations';
import { earnsPass, streakSlots } from './streak';

const JUST_PAST_MIDNIGHT = Date.parse('2026-03-10T00:01+08:00');

it.each([
  [0, undefined, 'today tomorrow dayAfterTomorrow', false],
  [3, 1, 'today tomorrow dayAfterTomorrow', false],
  [2, 25, 'today tomorrow dayAfterTomorrow', false],
  [1, 0, '*today tomorrow dayAfterTomorrow', false],
  [1, 1, '*yesterday today tomorrow', false],
  [2, 0, '*yesterday *today tomorrow', false],
  [2, 0.1, '*dayBeforeYesterday *yesterday today', true],
  [3, 0, '*dayBeforeYesterday *yesterday *today', false],
  [0, 0, '*dayBeforeYesterday *yesterday *today', false],
  [4, 0, '', false],
])(
  'a run of %d whose last check-in was %s hours ago shows "%s"',
  (NumOfCheckinDay, hours, strip, isPassDue) => {
    const info = {
      NumOfCheckinDay,
      CheckinDate: hours === undefined ? null : JUST_PAST_MIDNIGHT - hours * HOUR,
    };
    const slots = streakSlots(info, JUST_PAST_MIDNIGHT).map(({ day, isLit }) => `${isLit ? '*' : ''}${day}`);
    expect([slots.join(' '), earnsPass(info, JUST_PAST_MIDNIGHT)]).toEqual([strip, isPassDue]);
  },
);
