import { t } from '@/i18n/Translations';
import { LoginManager } from '@/managers/LoginManager';
import { startOver } from '@/managers/navigation';
import type { RootRoute } from '@/managers/rootRoutes';
import { AppStatusManager } from '@/session/AppStatusManager';
import { unsentMessages } from '@/session/unsentMessages';

/** What could be lost by a logout: messages that have not reached the server. */
export const logoutWarning = (): string =>
  unsentMessages.existOf(AppStatusManager.getId()) ? `${t('General.unsentAtLogout')}\n` : '';

/** Ends the session, closes every page and opens the one given. */
export const logOut = (next: RootRoute = 'StartPage'): Promise<void> => {
  LoginManager.registerLogoutListener(() => startOver(next));
  return LoginManager.logout();
};
