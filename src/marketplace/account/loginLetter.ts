import { AppStatusManager } from '@/session/AppStatusManager';

/** In the names of analytics events: A after a login, B before. */
export const loginLetter = () => (AppStatusManager.isUserLogin() ? 'A' : 'B');
