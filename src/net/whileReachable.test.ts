import { expect, it, vi } from 'vitest';
import { SECOND } from '@/tools/durations';
import { whileReachable } from './whileReachable';

const { ask } = vi.hoisted(() => ({ ask: vi.fn() }));
vi.mock('./ask', () => ({ ask }));

it('an upload goes on for as long as the server answers beside it', async () => {
  vi.useFakeTimers();
  ask.mockResolvedValue({ kind: 'refused', code: -1 });
  const ended = vi.fn();
  const upload = whileReachable(
    (signal) => new Promise<void>((end) => signal.addEventListener('abort', () => end())),
  ).then(ended);
  await vi.advanceTimersByTimeAsync(45 * SECOND);
  expect(ended).not.toHaveBeenCalled();
  ask.mockResolvedValue({ kind: 'noConnection' });
  await vi.advanceTimersByTimeAsync(10 * SECOND);
  expect(ended).toHaveBeenCalled();
  await upload;
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
});
