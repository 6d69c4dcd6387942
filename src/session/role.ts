import { t } from '@/i18n/Translations';
import { AppStatusManager } from './AppStatusManager';

/** A page takes its side from the role that the user chose, not from its route. */
export const isTutor = (): boolean => AppStatusManager.getUserType() === 'TUTOR';

export const isStudent = (): boolean => AppStatusManager.getUserType() === 'STUDENT';

/** How the names of events call the side: in full, and by its letter. */
export const roleName = (): 'Tutor' | 'Student' => (isTutor() ? 'Tutor' : 'Student');
export const roleLetter = (): 'T' | 'S' => (isTutor() ? 'T' : 'S');

/** Such as "導師註冊". */
export const signUpTitle = (): string =>
  `${t(isTutor() ? 'LoginSystem.tutor' : 'LoginSystem.student')}${t('LoginSystem.register')}`;
