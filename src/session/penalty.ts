import { createListeners } from '@/platform/listeners';
import { AppStatusManager } from './AppStatusManager';

const changes = createListeners();
let blockedId: number | null = null;

/** The logged-in tutor was blocked for sending a phone number, and is told on whatever page is open. */
export const penalty = {
  subscribe: changes.subscribe,
  isDue: (): boolean => blockedId !== null && blockedId === AppStatusManager.getId(),
  set(id: number | null): void {
    blockedId = id;
    changes.notify();
  },
};
