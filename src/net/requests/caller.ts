import { AppStatusManager } from '@/session/AppStatusManager';

/** What requests say of their sender, read at the moment each is built. */
export const ownId = () => AppStatusManager.getId();
export const userType = () => AppStatusManager.getUserType();
