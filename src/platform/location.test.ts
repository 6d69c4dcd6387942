/*
 * Checks with fake timers that the time the user takes to answer the system isn't taken from the
 * limit for finding the position.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

const LIMIT = 15_000;

vi.mock('expo-location', () => ({
  requestForegroundPermissionsAsync: () =>
    new Promise((resolve) => setTimeout(resolve, 2 * LIMIT, { granted: true })),
  enableNetworkProviderAsync: () => new Promise((resolve) => setTimeout(resolve, 2 * LIMIT)),
  // Never settles, so only the limit can end the search.
  getCurrentPositionAsync: () => new Promise(() => {}),
}));

// Without ".ts" this would load `location.web.ts`.
const { readPosition } = await vi.importActual<typeof import('./location')>('./location.ts');

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('a phone that can’t tell where it is gets the whole limit once the user has answered the system, and no more', async () => {
  const answered = vi.fn();
  readPosition(LIMIT).then(answered);
  // Permission takes 2 limits, switching the location on another 2, and the search 1: the answer
  // is due at 5 × 15,000 = 75,000 ms, and not a millisecond earlier.
  await vi.advanceTimersByTimeAsync(5 * LIMIT - 1);
  expect(answered).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(answered).toHaveBeenCalledWith({ isPermitted: true, position: undefined });
});
