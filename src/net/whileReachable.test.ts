/*
 * Checks with a fake clock when `whileReachable` gives up on an upload that never ends by itself.
 */
import { expect, it, vi } from 'vitest';
import { SECOND } from '@/tools/durations';
import { whileReachable } from './whileReachable';

const { ask } = vi.hoisted(() => ({ ask: vi.fn() }));
vi.mock('./ask', () => ({ ask }));

/**
 * 600,000 bytes at 15 per millisecond take 40 seconds; with the 20 seconds of allowed silence, the
 * limit is 60.
 */
const FILE = `data:image/png;base64,${btoa('x'.repeat(600_000))}`;

// Looks come every 5 seconds, so an answer that changes at 31 is noticed at 35. A refusal still
// counts as an answer.
it.each([
  ['for as long as the server answers beside it', 'noConnection', 35],
  ['for no longer than the weakest line would need', 'refused', 60],
])('an upload goes on %s', async (_, laterAnswer, end) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  ask.mockResolvedValue({ kind: 'refused' });
  const ended = vi.fn();
  const upload = whileReachable([FILE], (signal) => {
    setTimeout(() => ask.mockResolvedValue({ kind: laterAnswer }), 31 * SECOND);
    return new Promise<void>((stop) => signal.addEventListener('abort', () => stop()));
  }).then(ended);
  // The three timers are the change of answer, the next look and the size limit.
  await vi.waitFor(() => expect(vi.getTimerCount()).toBe(3));
  await vi.advanceTimersByTimeAsync((end - 1) * SECOND);
  expect(ended).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(SECOND);
  expect(ended).toHaveBeenCalled();
  await upload;
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
});
