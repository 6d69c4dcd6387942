/*
 * Opens the same tip four times in a row, to check that only a box left ticked at closing stops
 * the later openings.
 */
import { expect, it, vi } from 'vitest';
import { createDialog } from './dialog';
import { openUnlessNeverAgain } from './remembered';

vi.mock('@/platform/keyValueStore', () => {
  const stored = new Map<string, string>();
  return {
    keyValueStore: { get: async (key: string) => stored.get(key) ?? null, set: stored.set.bind(stored) },
  };
});

it('shows a dialog until it is closed with its box ticked', async () => {
  const dialog = createDialog();
  const openAndTap = async (taps: number) => {
    const isShown = await openUnlessNeverAgain({ current: dialog }, 'TIP', { content: 'tip' });
    for (let tap = 0; tap < taps; tap++) dialog.toggleNeverAgain();
    dialog.closeModal();
    return isShown;
  };
  // The calls run one after another. Two taps untick the box again, so the third opening still
  // shows; its single tap stops the fourth.
  expect([await openAndTap(0), await openAndTap(2), await openAndTap(1), await openAndTap(0)]).toEqual([
    true,
    true,
    true,
    false,
  ]);
});
