/*
 * Checks how a loader deals with records that lag behind a change. `laggingRecord` shows a write
 * three seconds late, and the fake clock decides when that moment comes, so each test can look at
 * the state before and after it.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { noteChange } from '@/net/lastChange';
import { done } from '@/net/results';
import { SECOND } from '@/tools/durations';
import { createLoader } from './loader';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

/** A platform whose records show what is written into them three seconds later. */
const laggingRecord = (value: string) => {
  // `read` gives what is shown at the time of the call, not what was written last.
  let shown = value;
  return {
    write: (next: string) => setTimeout(() => (shown = next), 3 * SECOND),
    read: async () => done(shown),
  };
};

it('shows a change that it was told of, and loads until the records show it too', async () => {
  const loader = createLoader<string>();
  const record = laggingRecord('unpaid');
  await loader.run('load', record.read);
  record.write('paid by card');
  loader.expect(
    (value) => value !== 'unpaid',
    () => 'paid',
  );
  expect(loader.getState().value).toBe('paid');
  const loaded = loader.run('load', record.read);
  // One second after the write the record still says "unpaid", which must not replace the expected
  // "paid".
  await vi.advanceTimersByTimeAsync(SECOND);
  expect(loader.getState().value).toBe('paid');
  await vi.advanceTimersByTimeAsync(3 * SECOND);
  await loaded;
  expect(loader.getState()).toEqual({ value: 'paid by card' });
});

it('loads a list in front once more after a change, so that what was late appears', async () => {
  let isInFront = true;
  const loader = createLoader<string>(() => isInFront);
  const record = laggingRecord('no case');
  // Written before the first load, which therefore still reads "no case".
  record.write('a case');
  const change = () =>
    noteChange({ MID: { app: 'case', service: 'createCase' }, message: { resCode: 1, resMsg: '' } });
  change();
  const read = vi.fn(record.read);
  await loader.run('load', read);
  expect(loader.getState().value).toBe('no case');
  await vi.advanceTimersByTimeAsync(4 * SECOND);
  expect(loader.getState().value).toBe('a case');
  await vi.advanceTimersByTimeAsync(60 * SECOND);
  // The load above and one repeat; another minute must not add a third.
  expect(read).toHaveBeenCalledTimes(2);
  change();
  await loader.run('load', read);
  isInFront = false;
  await vi.advanceTimersByTimeAsync(60 * SECOND);
  // Only the load just above is added, since the list is no longer in front.
  expect(read).toHaveBeenCalledTimes(3);
});
