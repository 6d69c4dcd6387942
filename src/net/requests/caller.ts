import { AppStatusManager } from '@/session/AppStatusManager';

/** The sender's id and role in requests. They are read when a request is made, not before. */
export const ownId = () => AppStatusManager.getId();
export const userType = () => AppStatusManager.getUserType();
