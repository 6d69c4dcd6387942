import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { openWaitingLink } from '@/managers/deepLinks';
import { openHome } from '@/managers/targets';
import { AppStatusManager } from '@/session/AppStatusManager';
import { CaseDataManager } from '@/session/CaseDataManager';
import { isTutor, roleName } from '@/session/role';
import { SearchCaseManager } from '@/session/SearchCaseManager';

/** Nobody is logged in any more; a saved login stays. */
export const leaveSession = (): void => {
  AppStatusManager.setIsLogin(false);
  AppStatusManager.setId(null);
  AppStatusManager.setLoginId(null);
  AppStatusManager.setNickName(null);
};

/** Lets somebody look around without an account. */
export const switchToBeforeLoginMainPage = (): void => {
  AnalyticsManager.logEvent(`C_${roleName()}_Login_Quest_Mode`);
  CaseDataManager.reset();
  SearchCaseManager.resetFilter();
  leaveSession();
  openHome(isTutor() ? 'TUTOR' : 'STUDENT');
  openWaitingLink();
};
