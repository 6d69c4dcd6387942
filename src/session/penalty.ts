import { createListeners } from '@/platform/listeners';
import { AppStatusManager } from './AppStatusManager';

/** `Block` of a tutor's account. */
export const AccountBlock = {
  /** A phone number was sent before the match. */
  forLeak: -3,
  /** The same, and the tutor has asked for the block to be lifted. */
  unblockRequested: -2,
} as const;

const changes = createListeners();
let held: { id: number | null; block?: number } = { id: null };

/** The block of the logged-in tutor, who is told on whatever page is open, and again at each login until it is lifted. */
export const penalty = {
  subscribe: changes.subscribe,
  current: () =>
    held.id === AppStatusManager.getId()
      ? Object.values(AccountBlock).find((block) => block === held.block)
      : undefined,
  set(id: number | null, block?: number): void {
    held = { id, block };
    changes.notify();
  },
};
