import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AppStatusManager } from '@/session/AppStatusManager';
import { MINUTE } from '@/tools/durations';
import { pushToken } from './pushToken';

const post = vi.fn();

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
  pushToken.followUser();
  post.mockRejectedValue(new Error('offline'));
  AppStatusManager.setId(1001);
  await vi.advanceTimersByTimeAsync(20 * MINUTE);
  expect(post.mock.calls.length).toBeGreaterThan(20);

  post.mockReset().mockResolvedValue({ ok: false, status: 404 });
  await vi.advanceTimersByTimeAsync(60 * MINUTE);
  expect(post).toHaveBeenCalledTimes(10);

  AppStatusManager.setId(1002);
  await vi.advanceTimersByTimeAsync(60 * MINUTE);
  expect(post).toHaveBeenCalledTimes(20);
});
