import { AppStatusManager } from '@/session/AppStatusManager';

/** The letter in names of analytics events: A after a login, B before. */
export const loginLetter = () => (AppStatusManager.isUserLogin() ? 'A' : 'B');
