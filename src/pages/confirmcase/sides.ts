import { t } from '@/i18n/Translations';
import { isTutor } from '@/session/role';

/** What the user calls the other party of a chatroom: "student" or "tutor". */
export const otherSideWord = (): string => t(isTutor() ? 'General.student' : 'General.tutor');
