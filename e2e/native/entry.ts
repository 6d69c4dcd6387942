/*
 * Starts the app and then puts a set of functions on the global object under `tevrin`, through
 * which a test outside the bundle can steer it. They call the app's own managers and platform
 * modules, so a test goes through the same code as a user's tap would reach. The type of the set
 * is exported for the test, which sees the object only as an unknown global.
 */
import '@/app/index';
import { LoginManager } from '@/managers/LoginManager';
import { currentRoute, navigationRef } from '@/managers/navigation';
import { appAnalytics, socialEvents } from '@/platform/analytics';
import { createCardToken } from '@/platform/cards';
import { mediaPicker } from '@/platform/mediaPicker';
import { notifications } from '@/platform/notifications';
import { openShareSheet } from '@/platform/shareSheet';
import { signInWith } from '@/platform/socialSignIn';
import { systemScreen } from '@/platform/systemScreen';
import { AppStatusManager } from '@/session/AppStatusManager';
import type { UserType } from '@/session/types';
import type { Opening } from '../everyPage/openings';

/** Functions by which the test controls the app. */
const handles = {
  currentRoute,
  /** Opens a page and closes all others. */
  open: ({ onRoot }: Pick<Opening, 'onRoot'>) => navigationRef.resetRoot({ index: 0, routes: [onRoot] }),
  /** Chooses a role, and logs in if an account is given. */
  async enter(role: UserType, account?: { email: string; password: string }) {
    // The role is set before the login, so that the login already runs under it.
    AppStatusManager.setUserType(role);
    AppStatusManager.showLiveCourses();
    if (account) await LoginManager.normalLogin(account.email, account.password);
    // Reads the session instead of the login's result, so a guest gets an answer by the same path.
    return AppStatusManager.isUserLogin();
  },
  signInWith: (...args: Parameters<typeof signInWith>) => signInWith(...args),
  mediaPicker,
  getPushToken: notifications.getToken,
  openShareSheet,
  isCovered: systemScreen.isOpen,
  createCardToken: () => createCardToken(),
  logEvent(name: string, params?: Record<string, unknown>) {
    // Each event goes to both services, so one call lets a test compare what each makes of the
    // name.
    appAnalytics.logEvent(name, params);
    socialEvents.logEvent(name, params);
  },
};

export type Handles = typeof handles;

Object.assign(globalThis, { tevrin: handles });
