import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { openWaitingLink } from '@/managers/deepLinks';
import { openHome } from '@/managers/targets';
import { forgetUser } from '@/managers/userSession';
import { WebSocketManager } from '@/net/WebSocketManager';
import { AppStatusManager } from '@/session/AppStatusManager';
import { isTutor, roleName } from '@/session/role';

/** Ends the session, in the app and on the connection. The saved login stays. */
export const leaveSession = (): void => {
  AppStatusManager.setIsLogin(false);
  AppStatusManager.setId(null);
  AppStatusManager.setLoginId(null);
  AppStatusManager.setNickName(null);
  WebSocketManager.disconnectWebSocket();
};

/** Lets somebody look around without an account, also after a login that was left at a step of the sign-up. */
export const switchToBeforeLoginMainPage = (): void => {
  AnalyticsManager.logEvent(`C_${roleName()}_Login_Quest_Mode`);
  leaveSession();
  forgetUser();
  openHome(isTutor() ? 'TUTOR' : 'STUDENT');
  openWaitingLink();
};
