import { createListeners } from '@/platform/listeners';
import { AppStatusManager } from './AppStatusManager';

/** `Block` of a tutor's account. */
export const AccountBlock = {
  /** The tutor sent a phone number before the match. */
  forLeak: -3,
  /** Blocked for the same, and the tutor has asked to be unblocked. */
  unblockRequested: -2,
} as const;

const changes = createListeners();
const news = createListeners();
let held: { id: number | null; block?: number } = { id: null };

/** The block of the logged-in tutor. */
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
  /** Tells a blocked tutor who isn't in the chatroom, which tells by itself. */
  tell: news.notify,
  onNews: news.subscribe,
};
