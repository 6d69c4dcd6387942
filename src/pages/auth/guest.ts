import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { openHome } from '@/managers/targets';
import { AppStatusManager } from '@/session/AppStatusManager';
import { CaseDataManager } from '@/session/CaseDataManager';
import { SearchCaseManager } from '@/session/SearchCaseManager';
import { isTutor, roleName } from './role';

/** Lets somebody look around without an account. */
export const switchToBeforeLoginMainPage = (): void => {
  AnalyticsManager.logEvent(`C_${roleName()}_Login_Quest_Mode`);
  CaseDataManager.reset();
  SearchCaseManager.resetFilter();
  AppStatusManager.setIsLogin(false);
  AppStatusManager.setId(null);
  AppStatusManager.setLoginId(null);
  AppStatusManager.setNickName(null);
  openHome(isTutor() ? 'TUTOR' : 'STUDENT');
};
