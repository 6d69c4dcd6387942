import { openWaitingLink } from '@/managers/deepLinks';
import { type LoginFailure, LoginManager } from '@/managers/LoginManager';
import { navigate } from '@/managers/navigation';
import { pushToken } from '@/managers/pushToken';
import { signUp } from '@/managers/registrationProgress';
import { openSupportIfAsked } from '@/managers/supportConversations';
import { isTabOf } from '@/managers/tabRoutes';
import { invitedRole, LOGIN_PAGE, linkTargetOf, openHome } from '@/managers/targets';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { StorageKeys } from '@/session/storageKeys';
import type { UserType } from '@/session/types';

/** The splash stays for a moment before a page takes its place. */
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

/** The tab last seen belonged to somebody else's session. */
const leaveSplash = async (): Promise<void> => {
  await rest();
  await AsyncStorageManager.delete(StorageKeys.lastSeenPage);
};

/** Leaves a user who isn't logged in at a page. */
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

/** Whom the next start logs in again is still told of news while a link of the other role is looked at. */
const keepNotifying = async (role: UserType): Promise<void> => {
  AppStatusManager.setUserType(role);
  const userId = await AsyncStorageManager.get<string>(StorageKeys.previousUserId);
  if (userId) pushToken.addToken(Number(userId));
};

/** Follows the link that opened the app, for whoever is there: it belongs to one role and may need a login. */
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
    if (hasOwnLogin) await keepNotifying(storedRole);
    AppStatusManager.setUserType(link.role);
    if (!hasOwnLogin && !link.keepsStoredRole)
      await AsyncStorageManager.save(StorageKeys.userType, link.role);
    if (link.login === 'needed') return openWithoutLogin(LOGIN_PAGE[link.role]);
    await AsyncStorageManager.delete(StorageKeys.lastSeenPage);
    openHome(link.role);
    openWaitingLink();
  };
  if (link.login === 'none' || storedRole !== link.role) return goWithoutLogin();
  await LoginManager.autoLogin(link.role, {
    onSuccess: () => openHome(link.role),
    onFail: (reason) => (reason === 'NoConnection' ? openRoleChoice(reason) : goWithoutLogin()),
  });
};

/** Decides where the app opens: the link's page, the tab last seen, or the role choice. */
export const routeFirst = async (): Promise<void> => {
  if (signUp.isUnfinished()) return;
  const role = (await AsyncStorageManager.get<UserType>(StorageKeys.userType)) || null;
  // A notification can bring a user back who is logged in. Without a line another login would end at the role choice.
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
