import { ServerConfig } from '@/config/ServerConfig';
import { deviceOS } from '@/platform/device';
import { notifications } from '@/platform/notifications';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { StorageKeys } from '@/session/storageKeys';
import type { UserType } from '@/session/types';
import { SECOND } from '@/tools/durations';
import { createQueue } from '@/tools/oneAtATime';
import { AnalyticsManager } from './AnalyticsManager';

const FIRST_PAUSE = SECOND;
const LONGEST_PAUSE = 60 * SECOND;
const TIME_LIMIT = 30 * SECOND;
/** A server that refuses this often won't change its mind. The app asks again at its next start. */
const MOST_REFUSALS = 10;

/** The student or tutor whose notifications come to this phone; nobody if both ids are missing. */
type Owner = { SID?: number; TID?: number };

/** False if the notification server has answered, but refused. Rejects if it can't be reached. */
const register = async (owner: Owner): Promise<boolean> => {
  const token = await notifications.getToken();
  if (!token || owner !== newest) return true;
  AnalyticsManager.registerFCMToken(token);
  const { ok, status } = await fetch(ServerConfig.NOTIFICATION_URL, {
    method: 'POST',
    headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
    body: JSON.stringify({
      MID: { app: 'notification', service: 'addToken' },
      token,
      Platform: deviceOS(),
      APP_VERSION: AppStatusManager.getAppsVersion(),
      ...owner,
    }),
    signal: AbortSignal.timeout(TIME_LIMIT),
  });
  if (!ok) console.warn('The notification server answered', status);
  return ok;
};

const ownerOf = (userId?: number): Owner =>
  AppStatusManager.getUserType() === 'TUTOR' ? { TID: userId } : { SID: userId };

let newest: Owner = {};
const inTurn = createQueue();

/** Registers the phone for an owner. A failed attempt is repeated until the phone has another owner. */
const registerFor = (owner: Owner, pause = FIRST_PAUSE, refusals = 0): Promise<void> =>
  inTurn(async () => {
    if (owner !== newest) return;
    const isAccepted = await register(owner).catch((error: unknown) => {
      console.warn('The push token could not be registered', error);
    });
    const refused = refusals + Number(isAccepted === false);
    if (isAccepted || refused === MOST_REFUSALS) return;
    setTimeout(() => registerFor(owner, Math.min(2 * pause, LONGEST_PAUSE), refused), pause);
  });

/** Permission for notifications, and this phone's address at the notification server. */
export const pushToken = {
  /** Asks the user whether notifications may be shown. Never rejects. */
  async requestPushPermission(): Promise<void> {
    try {
      if (await notifications.requestPermission()) AppStatusManager.setIsUserEnablePush(true);
    } catch {
      AppStatusManager.setIsUserEnablePush(false);
    }
  },
  isEnablePush: (): Promise<boolean> => notifications.isPermitted().catch(() => false),
  /**
   * Registers this phone with the notification server for a user, or for nobody. But a user who can be logged in again
   * without a password keeps the notifications, whatever the app is opened for.
   */
  async addToken(userId?: number): Promise<void> {
    const owner = ownerOf(userId);
    newest = owner;
    const role = await AsyncStorageManager.get<UserType>(StorageKeys.userType);
    if (!userId && role && (await AsyncStorageManager.isLoginTokenExist(role))) return;
    await registerFor(owner);
  },
  /** From now on notifications come to this phone for whoever is logged in, and for nobody after a logout. */
  followUser(): void {
    let userId = AppStatusManager.getId();
    AppStatusManager.followId((id) => {
      if (id === userId) return;
      userId = id;
      newest = ownerOf(id ?? undefined);
      registerFor(newest);
    });
  },
};
