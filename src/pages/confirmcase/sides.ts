import { t } from '@/i18n/Translations';
import { AppStatusManager } from '@/session/AppStatusManager';

export const isTutor = (): boolean => AppStatusManager.getUserType() === 'TUTOR';

/** What the user calls the other party of a chatroom. */
export const otherSideWord = (): string => t(isTutor() ? 'General.student' : 'General.tutor');
