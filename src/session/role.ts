import { t } from '@/i18n/Translations';
import { AppStatusManager } from './AppStatusManager';

/** Pages that both roles use ask this, as the route doesn't tell the role. */
export const isTutor = (): boolean => AppStatusManager.getUserType() === 'TUTOR';

export const isStudent = (): boolean => AppStatusManager.getUserType() === 'STUDENT';

/** The role in the names of analytics events, in full or as a letter. */
export const roleName = (): 'Tutor' | 'Student' => (isTutor() ? 'Tutor' : 'Student');
export const roleLetter = (): 'T' | 'S' => (isTutor() ? 'T' : 'S');

/** For example "導師註冊". */
export const signUpTitle = (): string =>
  `${t(isTutor() ? 'LoginSystem.tutor' : 'LoginSystem.student')}${t('LoginSystem.register')}`;
