/*
 * Moves the steady time and the date separately, as a sleeping phone or a user who sets the clock
 * would, and checks what the clock makes of it.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { DAY, HOUR } from '@/tools/durations';
import { fallAsleep, serverTime, setServerTime, startWatch, wakeUp } from './clock';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const NOON = Date.parse('2027-03-03T04:00Z');

it("keeps the server's time while the phone's clock is set, and counts what the phone has slept", () => {
  const steadyTime = vi.spyOn(performance, 'now').mockReturnValue(0);
  vi.setSystemTime(NOON - 2 * DAY);
  setServerTime(NOON);
  steadyTime.mockReturnValue(HOUR);
  vi.setSystemTime(NOON + 400 * DAY);
  expect(serverTime()).toBe(NOON + HOUR);

  // The date gains 8 hours while the steady time stands still, so waking adds 8 to the 1 hour
  // already counted.
  fallAsleep();
  vi.setSystemTime(Date.now() + 8 * HOUR);
  wakeUp();
  expect(serverTime()).toBe(NOON + 9 * HOUR);

  fallAsleep();
  // A date that went backwards would give a negative sleep, which counts as zero.
  vi.setSystemTime(Date.now() - 400 * DAY);
  wakeUp();
  expect(serverTime()).toBe(NOON + 9 * HOUR);
});

it('never tells too little of how long ago something was, whenever the phone slept or its clock was set', () => {
  const steadyTime = vi.spyOn(performance, 'now').mockReturnValue(0);
  vi.setSystemTime(NOON);
  const ages = [startWatch()];
  vi.setSystemTime(NOON + 8 * HOUR);
  ages.push(startWatch());
  setServerTime(NOON - DAY);
  steadyTime.mockReturnValue(2 * HOUR);
  vi.setSystemTime(NOON + 3 * HOUR);
  ages.push(startWatch());
  // Steady time and date give 2 and 3 hours for the first watch, 2 and -5 for the second; the
  // larger one wins.
  expect(ages.map((age) => age() / HOUR)).toEqual([3, 2, 0]);
});
