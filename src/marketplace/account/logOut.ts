import { LoginManager } from '@/managers/LoginManager';
import { startOver } from '@/managers/navigation';
import type { RootRoute } from '@/managers/rootRoutes';

/** Ends the session, closes every page and opens the one given. */
export const logOut = (next: RootRoute = 'StartPage'): Promise<void> => {
  LoginManager.registerLogoutListener(() => startOver(next));
  return LoginManager.logout();
};
