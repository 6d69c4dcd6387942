import { openWaitingLink } from '@/managers/deepLinks';
import { type LoginFailure, LoginManager } from '@/managers/LoginManager';
import { navigate } from '@/managers/navigation';
import { signUp } from '@/managers/registrationProgress';
import { openSupportIfAsked } from '@/managers/supportConversations';
import { isTabOf } from '@/managers/tabRoutes';
import { invitedRole, LOGIN_PAGE, linkTargetOf, openHome } from '@/managers/targets';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { StorageKeys } from '@/session/storageKeys';
import type { UserType } from '@/session/types';

/** How long the splash still shows before a page replaces it, in milliseconds. */
const SPLASH_REST = 200;
const rest = () => new Promise((resolve) => setTimeout(resolve, SPLASH_REST));

const openLastSeenTab = async (role: UserType): Promise<void> => {
  const lastSeen = (await AsyncStorageManager.get<string>(StorageKeys.lastSeenPage)) ?? '';
  if (role === 'TUTOR' && isTabOf('AfterLoginTutorMain', lastSeen))
    navigate('AfterLoginTutorMain', { screen: lastSeen });
  else if (role === 'STUDENT' && isTabOf('AfterLoginStudentMain', lastSeen))
    navigate('AfterLoginStudentMain', { screen: lastSeen });
  else openHome(role);
};

/** Waits for a moment, and forgets the last open tab: nobody is logged in, and it belonged to the last session. */
const leaveSplash = async (): Promise<void> => {
  await rest();
  await AsyncStorageManager.delete(StorageKeys.lastSeenPage);
};

/** Opens a page for a user who isn't logged in. */
const openWithoutLogin = async (
  route: 'StartPage' | 'LoginOrRegisterPage' | (typeof LOGIN_PAGE)[UserType],
): Promise<void> => {
  await leaveSplash();
  navigate(route);
};

const openRoleChoice = async (reason?: LoginFailure): Promise<void> => {
  await leaveSplash();
  navigate('StartPage', { unreachedRole: reason === 'NoConnection' ? AppStatusManager.getUserType() : null });
  if (AppStatusManager.getFreshChatPopupStatus() === 1) openSupportIfAsked();
};

/**
 * Follows the link that opened the app. Its page belongs to one role and may need a login; without that, another page
 * opens.
 */
const followLink = async (storedRole: UserType | null): Promise<void> => {
  const type = AppStatusManager.getURLParam()?.type ?? '';
  const newRole = invitedRole(type);
  if (newRole) {
    AppStatusManager.setUserType(newRole);
    return openWithoutLogin('LoginOrRegisterPage');
  }
  const link = linkTargetOf(type);
  if (!link) return openRoleChoice();

  const goWithoutLogin = async () => {
    if (link.withoutLogin) return openWithoutLogin(link.withoutLogin);
    const hasOwnLogin = storedRole && (await LoginManager.isLoginTokenExist(storedRole));
    AppStatusManager.setUserType(link.role);
    if (!hasOwnLogin && !link.keepsStoredRole)
      await AsyncStorageManager.save(StorageKeys.userType, link.role);
    if (link.login === 'needed') return openWithoutLogin(LOGIN_PAGE[link.role]);
    await AsyncStorageManager.delete(StorageKeys.lastSeenPage);
    openHome(link.role);
    openWaitingLink();
  };
  if (storedRole !== link.role) return goWithoutLogin();
  await LoginManager.autoLogin(link.role, {
    onSuccess: () => openHome(link.role),
    onFail: (reason) => (reason === 'NoConnection' ? openRoleChoice(reason) : goWithoutLogin()),
  });
};

/** Opens the first page: that of the link which opened the app, the last open tab, or the role choice. */
export const routeFirst = async (): Promise<void> => {
  if (signUp.isUnfinished()) return;
  const role = (await AsyncStorageManager.get<UserType>(StorageKeys.userType)) || null;
  // A tapped notification has already logged the user in. Another login could fail for lack of a connection, and would
  // end at the role choice.
  if (role && AppStatusManager.isUserLogin()) return openLastSeenTab(role);
  const link = AppStatusManager.getURLParam();
  if (link && Object.keys(link).length > 0) return followLink(role);
  await LoginManager.autoLogin(role, {
    onSuccess: async () => {
      if (role) await openLastSeenTab(role);
    },
    onFail: openRoleChoice,
  });
};
