import { AppStatusManager } from '@/session/AppStatusManager';
import type { UserType } from '@/session/types';
import { pageAboveTabs } from './navigation';

let kept: (NonNullable<ReturnType<typeof pageAboveTabs>> & { role: UserType | null }) | undefined;

/** The page on which a guest was asked to log in, such as a tutor's profile. It opens again when the main tabs do. */
export const pageBeforeLogin = {
  keep(): void {
    const page = pageAboveTabs();
    kept = page && { ...page, role: AppStatusManager.getUserType() };
  },
  /** Forgets the page once the guest has come back to it. */
  noteFront(): void {
    if (kept && kept.key === pageAboveTabs()?.key) kept = undefined;
  },
  /** Opens the page once, also for somebody who goes on as a guest after all, but not in the other role. */
  open(): void {
    const page = kept;
    kept = undefined;
    if (page && page.role === AppStatusManager.getUserType()) page.open();
  },
};
