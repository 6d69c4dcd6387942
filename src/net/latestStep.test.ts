/*
 * Follows one step through changes of user and the passing of time on a fake clock.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { AppStatusManager } from '@/session/AppStatusManager';
import { SECOND } from '@/tools/durations';
import { createLatestStep } from './latestStep';

afterEach(() => {
  vi.useRealTimers();
});

it('remembers a step for its user only, and only until slow records must show it', () => {
  vi.useFakeTimers();
  const latest = createLatestStep<string>();
  AppStatusManager.setId(1001);
  latest.note('FIRST85');
  expect(latest.current()).toBe('FIRST85');
  AppStatusManager.setId(1002);
  expect(latest.current()).toBeUndefined();
  AppStatusManager.setId(1001);
  // Just past the 13 seconds of `LONGEST_LAG`. User 1001 is back, so only the age can hide the
  // step.
  vi.advanceTimersByTime(14 * SECOND);
  expect(latest.current()).toBeUndefined();
});
