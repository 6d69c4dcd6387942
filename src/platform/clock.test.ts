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

  fallAsleep();
  vi.setSystemTime(Date.now() + 8 * HOUR);
  wakeUp();
  expect(serverTime()).toBe(NOON + 9 * HOUR);

  fallAsleep();
  vi.setSystemTime(Date.now() - 400 * DAY);
  wakeUp();
  expect(serverTime()).toBe(NOON + 9 * HOUR);
});

it('tells how long ago something was, although the server corrects a clock that was set forward before or after it', () => {
  const steadyTime = vi.spyOn(performance, 'now').mockReturnValue(0);
  const sleep = (length: number, clockSetBy = 0) => {
    fallAsleep();
    vi.setSystemTime(Date.now() + length + clockSetBy);
    wakeUp();
  };
  vi.setSystemTime(NOON);
  setServerTime(NOON);
  const ages = [startWatch()];
  sleep(8 * HOUR, DAY);
  ages.push(startWatch());
  steadyTime.mockReturnValue(HOUR);
  vi.setSystemTime(Date.now() + HOUR);
  setServerTime(NOON + 9 * HOUR);
  ages.push(startWatch());
  sleep(2 * HOUR);
  expect(ages.map((age) => age() / HOUR)).toEqual([11, 3, 2]);
});
