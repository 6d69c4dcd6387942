/*
 * Changes the user id under fake timers and counts the posts to a stubbed `fetch`. The followed id
 * outlives a test, so each `setId` needs a value other than the last, or nothing is registered.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { notifications } from '@/platform/notifications';
import { AppStatusManager } from '@/session/AppStatusManager';
import { MINUTE } from '@/tools/durations';
import { pushToken } from './pushToken';

const post = vi.fn();
pushToken.followUser();

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', post.mockReset());
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('is posted again while the notification server is out of reach, but stops after ten refusals', async () => {
  post.mockRejectedValue(new Error('offline'));
  AppStatusManager.setId(1001);
  await vi.advanceTimersByTimeAsync(20 * MINUTE);
  expect(post.mock.calls.length).toBeGreaterThan(20);

  // Failed connections don't count as refusals, so all ten are still to come, now a minute apart.
  post.mockReset().mockResolvedValue({ ok: false, status: 404 });
  await vi.advanceTimersByTimeAsync(60 * MINUTE);
  expect(post).toHaveBeenCalledTimes(10);

  // A new owner starts with no refusals: 10 + 10 posts.
  AppStatusManager.setId(1002);
  await vi.advanceTimersByTimeAsync(60 * MINUTE);
  expect(post).toHaveBeenCalledTimes(20);
});

it('is not posted for a user who has left while the phone made it', async () => {
  post.mockResolvedValue({ ok: true });
  vi.spyOn(notifications, 'getToken').mockImplementationOnce(
    () => new Promise((resolve) => setTimeout(resolve, MINUTE, 'token')),
  );
  AppStatusManager.setId(1003);
  await vi.advanceTimersByTimeAsync(MINUTE / 2);
  // When the token arrives, 1003 is no longer the newest owner, so only nobody is posted, whose
  // undefined `SID` JSON drops.
  AppStatusManager.setId(null);
  await vi.advanceTimersByTimeAsync(MINUTE);
  expect(post.mock.calls.map(([, { body }]) => JSON.parse(body).SID)).toEqual([undefined]);
});
