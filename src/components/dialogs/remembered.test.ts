import { expect, it, vi } from 'vitest';
import { now, setClock } from '@/platform/clock';
import { createDialog } from './dialog';
import { openUnlessNeverAgain, remembered } from './remembered';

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
  expect([await openAndTap(0), await openAndTap(2), await openAndTap(1), await openAndTap(0)]).toEqual([
    true,
    true,
    true,
    false,
  ]);
});

it('brings a notice that was put off back after the pause', async () => {
  const notice = remembered('RATING');
  await notice.putOff();
  expect(await notice.isDue(60_000)).toBe(false);
  setClock(now() + 60_000);
  expect(await notice.isDue(60_000)).toBe(true);
});
