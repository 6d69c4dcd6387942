import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DAY, HOUR } from '@/tools/durations';
import { serverTime, setServerTime, wakeUp } from './clock';

beforeEach(() => void vi.useFakeTimers({ toFake: ['Date', 'performance'] }));
afterEach(() => void vi.useRealTimers());

const NOON = Date.parse('2027-03-03T04:00Z');

it("keeps the server's time while the phone's clock is set, and counts what the phone has slept", () => {
  setServerTime(NOON);
  for (const change of [-400 * DAY, 26 * HOUR]) vi.setSystemTime(Date.now() + change);
  vi.advanceTimersByTime(HOUR);
  expect(serverTime()).toBe(NOON + HOUR);

  vi.setSystemTime(Date.now() + 8 * HOUR);
  wakeUp();
  expect(serverTime()).toBe(NOON + 9 * HOUR);
});
