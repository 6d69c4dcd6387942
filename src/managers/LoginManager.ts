import { ask, createUniqueID, type Outcome } from '@/net/ask';
import { type ServerRequest, SUCCESS } from '@/net/envelope';
import { failureCode, NO_CONNECTION } from '@/net/failureText';
import type { LoginReply } from '@/net/records';
import { requests } from '@/net/requests';
import type { SocialPlatform } from '@/net/requests/account';
import { WebSocketManager } from '@/net/WebSocketManager';
import { serverTime } from '@/platform/clock';
import { deviceOS, osMajorVersion } from '@/platform/device';
import { notifications } from '@/platform/notifications';
import { type SignInService, type SocialIdentity, signInWith } from '@/platform/socialSignIn';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { ownValues } from '@/session/ownValues';
import { isTutor } from '@/session/role';
import { StorageKeys } from '@/session/storageKeys';
import { storedDeviceId } from '@/session/storedDeviceId';
import type { UserType } from '@/session/types';
import { whileSameUser } from '@/session/whileSameUser';
import { decryptAES } from '@/tools/ciphers';
import { createQueue } from '@/tools/oneAtATime';
import { AnalyticsManager } from './AnalyticsManager';
import { openWaitingLink } from './deepLinks';
import { LoginCode } from './loginCodes';
import { navigate } from './navigation';
import { pushToken } from './pushToken';
import { nextSignUpStep, signUp } from './registrationProgress';
import { identifyUser } from './supportChatIdentity';
import { refreshUnreadChats } from './unreadChats';
import { enterSession, forgetStoredUser, forgetUser } from './userSession';

/** The arguments of the login listener. */
export type LoginResult = [
  success: boolean,
  status: number | null | undefined,
  block: number | null | undefined,
  code?: number,
  /** Opens the sign-up for a social identity. Present only if that identity has no account yet. */
  onNeedRegister?: () => void,
];

type LoginListener = (...result: LoginResult) => void;

/** How a start-up login can end without reaching the main tabs. */
export type LoginFailure =
  'NoUserType' | 'LoginTokenNotExist' | 'NoConnection' | 'RegisterLoginListenerNotSuccess';

/** What follows a login. The login counts as ended only when these have opened their page. */
interface Continuations {
  onSuccess: (block?: number) => void | Promise<void>;
  onFail?: (reason: LoginFailure) => void | Promise<void>;
  onStart?: () => void;
}

const NO_ACCOUNT_YET = 2;
const OLDEST_SYSTEM_WITHOUT_APPLE = 12;
/** How long a logout waits for an answer that it can do without. */
const LOGOUT_LIMIT = 5000;

let listenerLogin: LoginListener = () => {};
let listenerLogout: () => void = () => {};
let listenerSync: (code: number, platform: string) => void = () => {};
let newestAttempt = 0;
let loginsUnderWay = 0;
/** Ends the wait for a sign-in service, which may never answer. A later answer logs nobody in. */
let leaveSignIn = (): void => {};

/** Logins that have begun and have not opened their page yet. */
const unfinishedLogins = new Set<Promise<void>>();
/** Runs logins with the saved token one after another. Two at once would make each other's code invalid. */
const inTurn = createQueue();

const tracked =
  <Args extends unknown[]>(login: (...args: Args) => Promise<void>) =>
  (...args: Args): Promise<void> => {
    const running = login(...args).finally(() => unfinishedLogins.delete(running));
    unfinishedLogins.add(running);
    return running;
  };

/**
 * Counts the logins under way. On a new line, all other requests wait for them. So a user who is still busy with a
 * sign-in service, perhaps for ever, doesn't count.
 */
const whileLoggingIn = async <Result>(login: () => Promise<Result>): Promise<Result> => {
  loginsUnderWay += 1;
  try {
    return await login();
  } finally {
    loginsUnderWay -= 1;
  }
};

/**
 * Sends a login. A successful reply without an account's id counts as no reply: nobody is logged in by it, and the
 * saved login stays.
 */
const askLogin = async (request: ServerRequest<LoginReply>): Promise<Outcome<LoginReply>> => {
  const outcome = await whileLoggingIn(() => ask(request));
  return outcome.kind === 'done' && !outcome.value?.ID ? { kind: 'noConnection' } : outcome;
};

const logLogin = (way: string): void => {
  const name = isTutor() ? 'C_Tutor_login' : 'C_Student_login';
  AnalyticsManager.logEvent(name);
  AnalyticsManager.logEvent(`${name}_${way}`);
};

/** With these codes the server says that it failed itself. */
const SERVER_FAILURES: readonly number[] = [NO_CONNECTION, -9992];

/** A server that fails says nothing about the login, so this counts as no reply. */
const orServerFailure = <Answer>(outcome: Outcome<Answer>): Outcome<Answer> =>
  outcome.kind === 'refused' && SERVER_FAILURES.includes(outcome.code) ? { kind: 'noConnection' } : outcome;

/**
 * Logs in with the saved login. The server first sends a code that only this phone's device id can decrypt, and wants
 * it back. The outcome is a refusal only if the login is no longer good under any of its names, since a refusal deletes
 * it.
 */
const askTokenLogin = async (): Promise<Outcome<LoginReply>> => {
  const userId = AppStatusManager.getId();
  const saved = await AsyncStorageManager.getUserLoginKey(AppStatusManager.getUserType());
  const deviceId = await storedDeviceId();
  // The user has logged out while the phone's storage was read, and must stay logged out.
  if (AppStatusManager.getId() !== userId) return { kind: 'noConnection' };
  const logInAs = async (loginId?: string): Promise<Outcome<LoginReply>> => {
    const challenge = await ask(requests.requestSimpleLogin(loginId));
    if (challenge.kind !== 'done') return orServerFailure(challenge);
    const randomCode = decryptAES(challenge.value, deviceId ?? '');
    return orServerFailure(await askLogin(requests.simpleLogin(loginId, saved.loginToken, randomCode)));
  };
  let outcome = await logInAs(saved.loginId);
  for (const formerId of saved.formerIds ?? []) {
    if (outcome.kind !== 'refused') break;
    outcome = await logInAs(formerId);
  }
  return outcome;
};

/**
 * Runs a login and reports its result to the listener registered before. If another login starts meanwhile, the result
 * of the older one is dropped.
 */
const runLogin = tracked(
  async (
    login: () => Promise<Outcome<LoginReply> | { kind: 'failed'; code: number }>,
    apply: (reply: LoginReply) => Promise<void>,
    onNeedRegister?: (email?: string) => void,
  ): Promise<void> => {
    const report = listenerLogin;
    newestAttempt += 1;
    leaveSignIn();
    const attempt = newestAttempt;
    const isNewest = () => attempt === newestAttempt;
    // A login that fails on the phone itself, such as on its storage, ends like one without a connection.
    const outcome = await login().catch((error: unknown) => {
      console.warn('A login failed on this phone', error);
      return { kind: 'noConnection' } as const;
    });
    if (isNewest() && outcome.kind === 'done') await apply(outcome.value);
    // Other requests may have waited for a login that was replaced, too.
    if (isNewest() || loginsUnderWay === 0) WebSocketManager.loginEnded();
    if (!isNewest()) return;
    if (outcome.kind === 'done') {
      const hasUnread = await refreshUnreadChats();
      const { Status, Block } = outcome.value;
      report(true, Status, Block, hasUnread ? LoginCode.hasUnreadChats : undefined);
      return;
    }
    const code = outcome.kind === 'failed' ? outcome.code : failureCode(outcome);
    if (code !== NO_ACCOUNT_YET || outcome.kind !== 'refused') return report(false, null, null, code);
    const { email } = (outcome.reply.message.resMsg ?? {}) as { email?: string };
    report(false, null, null, code, () => onNeedRegister?.(email));
  },
);

const SIGN_IN_SERVICES: Record<SocialPlatform, SignInService> = {
  Apple: 'Apple',
  Google: 'Google',
  FB: 'Facebook',
};

const signIn = (service: SignInService): Promise<SocialIdentity | null> =>
  new Promise((resolve) => {
    leaveSignIn = () => resolve(null);
    signInWith(service).then(resolve, leaveSignIn);
  });

const socialLogin = async (platform: SocialPlatform, known?: SocialIdentity): Promise<void> => {
  const service = SIGN_IN_SERVICES[platform];
  let identity: SocialIdentity | null = null;
  let deviceId: string | null = null;
  await runLogin(
    async () => {
      if (service === 'Apple' && osMajorVersion() <= OLDEST_SYSTEM_WITHOUT_APPLE)
        return { kind: 'failed', code: LoginCode.systemTooOld };
      identity = known ?? (await signIn(service));
      if (!identity) return { kind: 'failed', code: LoginCode.signInFailed };
      deviceId = await storedDeviceId();
      const email = service === 'Apple' ? identity.email : undefined;
      return askLogin(requests.userLogin(platform, identity.token, null, deviceId, email));
    },
    async (reply) => {
      logLogin(platform);
      enterSession(reply, reply.email ?? '');
      await AsyncStorageManager.saveLoginKey({ loginId: reply.email, loginToken: reply.LoginToken });
    },
    (email) =>
      navigate('FGRegisterPage', {
        FGCreateAccount: true,
        info: { email: email ?? '', uuid: deviceId, platform: { type: platform, id: identity?.token ?? '' } },
      }),
  );
};

const logInSavedUser = async (
  role: UserType | null | undefined,
  { onSuccess, onFail, onStart }: Continuations,
): Promise<void> => {
  if (role !== 'TUTOR' && role !== 'STUDENT') return onFail?.('NoUserType');
  AppStatusManager.setUserType(role);
  if (!(await LoginManager.isLoginTokenExist(role))) return onFail?.('LoginTokenNotExist');
  onStart?.();
  const openNextPage = async (...[success, status, block, code]: LoginResult): Promise<void> => {
    if (success) return LoginManager.login(status ?? 0, block ?? 0, { onSuccess });
    // Without a connection the saved login is kept: only the server's refusal deletes it.
    if (code === NO_CONNECTION) return onFail?.('NoConnection');
    WebSocketManager.disconnectWebSocket();
    await LoginManager.clearSavedLoginInfo();
    await onFail?.('RegisterLoginListenerNotSuccess');
  };
  LoginManager.registerLoginListener(tracked(openNextPage));
  await LoginManager.simpleLogin();
};

/** Logs users in and out, and continues an unfinished sign-up. */
export const LoginManager = {
  /** The listener gets the result of the next login that starts; a new listener replaces the old one. */
  registerLoginListener(listener: LoginListener) {
    listenerLogin = listener;
  },
  registerSyncListener(listener: (code: number, platform: string) => void) {
    listenerSync = listener;
  },
  registerLogoutListener(listener: () => void) {
    listenerLogout = listener;
  },
  isDuringLoginProcess: (): boolean => loginsUnderWay > 0,
  /** Resolves when no login is under way and the last one has opened its page. */
  async loginsEnded(): Promise<void> {
    while (unfinishedLogins.size > 0) await Promise.allSettled([...unfinishedLogins]);
  },

  normalLogin: (loginId: string, password: string): Promise<void> =>
    runLogin(
      async () => askLogin(requests.userLogin(null, loginId, password, await storedDeviceId())),
      async (reply) => {
        logLogin('normal');
        enterSession(reply, loginId);
        await AsyncStorageManager.saveLoginKey({ loginId, loginToken: reply.LoginToken });
      },
    ),
  loginOrRegisterWithApple: () => socialLogin('Apple'),
  loginOrRegisterWithGoogle: () => socialLogin('Google'),
  loginOrRegisterWithFb: () => socialLogin('FB'),
  /** Logs in without asking the sign-in service again, as it has proved this identity already. */
  loginWithIdentity: (platform: SocialPlatform, identity: SocialIdentity) => socialLogin(platform, identity),

  /**
   * The user has left the login page while a login was under way. Its result is dropped, and the line closes, as the
   * server may have logged it in.
   */
  abandonLogin(): void {
    newestAttempt += 1;
    leaveSignIn();
    WebSocketManager.disconnectWebSocket();
  },

  /** Begins the session after a sign-up, with which the server has logged the new user in. */
  async enterNewAccount(reply: LoginReply, loginId: string, isFGLogin: boolean): Promise<void> {
    enterSession({ ...reply, isFGLogin, Icon: '' }, loginId);
    AppStatusManager.setAccountCreateDate(serverTime());
    await AsyncStorageManager.saveLoginKey({ loginId, loginToken: reply.LoginToken });
  },

  /** Logs in with the saved login of the current role. */
  simpleLogin: (): Promise<void> =>
    runLogin(
      () => whileLoggingIn(askTokenLogin),
      async (reply) => {
        const { loginId = '' } = await AsyncStorageManager.getUserLoginKey(AppStatusManager.getUserType());
        logLogin('simple');
        enterSession(reply, loginId);
      },
    ),

  /** Logs the user in again on a new line, unseen. */
  async logInAgain(): Promise<'accepted' | 'refused' | 'noConnection'> {
    const outcome = await whileLoggingIn(askTokenLogin);
    if (outcome.kind !== 'done') return outcome.kind;
    logLogin('simple');
    enterSession(outcome.value, AppStatusManager.getLoginId() ?? '');
    return 'accepted';
  },

  /** Lets the logged-in user sign in by this service too. */
  async syncTo(platform: 'Facebook' | 'Google'): Promise<void> {
    const identity = await whileSameUser(signInWith(platform).catch(() => null));
    if (!identity) return;
    const link = { token: identity.token, platform, os: deviceOS(), uniqueID: createUniqueID() };
    const outcome = await ask(requests.synAccountSignInMethod(link));
    listenerSync(outcome.kind === 'done' ? SUCCESS : failureCode(outcome), platform);
  },

  isLoginTokenExist: AsyncStorageManager.isLoginTokenExist,

  /** Logs a returning user in with the saved login and opens the sign-up step that is still to do, if any. */
  autoLogin: tracked(
    (role: UserType | null | undefined, continuations: Continuations): Promise<void> =>
      inTurn(() => logInSavedUser(role, continuations)),
  ),

  /**
   * Opens the next step of an unfinished sign-up, or calls `onSuccess` if there is none. Then opens the page of a link
   * that waited for the login.
   */
  login: tracked(
    async (
      status: number | null | undefined,
      block: number | null | undefined,
      { onSuccess }: Pick<Continuations, 'onSuccess'>,
    ): Promise<void> => {
      const role = AppStatusManager.getUserType();
      const hasFinishedLastStep = (await ownValues.get(StorageKeys.studentFinishedLastStep)) === true;
      const step = nextSignUpStep(role, status, hasFinishedLastStep);
      signUp.setUnfinished(step !== undefined && step !== 'AfterLoginStudentMain');
      if (step) navigate(step);
      else await onSuccess(role === 'TUTOR' ? (block ?? undefined) : undefined);
      openWaitingLink();
    },
  ),

  /** The phone's next user must not read the notifications either, nor get any that are still to come. */
  clearSavedLoginInfo(): Promise<void> {
    notifications.dismissAll();
    const cleared = AsyncStorageManager.saveLoginKey({});
    // Not after an `await`: by then the next user may be logged in.
    pushToken.addToken();
    return cleared;
  },

  initFreshchatUser: identifyUser,

  /** Ends the session on this phone even if the server can't be told. */
  async logout(): Promise<void> {
    const timeIsUp = new Promise((resolve) => setTimeout(resolve, LOGOUT_LIMIT));
    await Promise.race([ask(requests.userLogout()), timeIsUp]);
    AppStatusManager.setIsLogout(true);
    AppStatusManager.setIsLogin(false);
    AppStatusManager.setId(null);
    AppStatusManager.setNickName('');
    forgetUser();
    WebSocketManager.disconnectWebSocket();
    await LoginManager.clearSavedLoginInfo();
    forgetStoredUser();
    listenerLogout();
  },

  /** Ends the session on this phone without telling the server. The saved login stays. */
  resetLoginInfo(): void {
    AppStatusManager.setIsLogin(false);
    AppStatusManager.setNickName(null);
    AppStatusManager.setId(null);
    AppStatusManager.setLoginId(null);
    forgetUser();
    forgetStoredUser();
  },
};
