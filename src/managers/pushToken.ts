import { ServerConfig } from '@/config/ServerConfig';
import { deviceOS } from '@/platform/device';
import { notifications } from '@/platform/notifications';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { StorageKeys } from '@/session/storageKeys';
import { SECOND } from '@/tools/durations';
import { createQueue } from '@/tools/oneAtATime';
import { AnalyticsManager } from './AnalyticsManager';

const FIRST_PAUSE = SECOND;
const LONGEST_PAUSE = 60 * SECOND;
const TIME_LIMIT = 30 * SECOND;

/** Whose notifications this phone is to get: a student's, a tutor's or nobody's. */
type Owner = { SID?: number; TID?: number };

const register = async (owner: Owner): Promise<void> => {
  const token = await notifications.getToken();
  if (!token) return;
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
  if (!ok) throw new Error(`The notification server answered ${status}`);
};

const ownerOf = (userId?: number): Owner =>
  AppStatusManager.getUserType() === 'TUTOR' ? { TID: userId } : { SID: userId };

let newest: Owner = {};
const inTurn = createQueue();

/** A failed one is repeated, if a pause is given, until another owner has taken its place. */
const registerFor = (owner: Owner, pause?: number): Promise<void> =>
  inTurn(async () => {
    if (owner !== newest) return;
    try {
      await register(owner);
    } catch (error) {
      console.warn('The push token could not be registered', error);
      if (pause) setTimeout(() => registerFor(owner, Math.min(2 * pause, LONGEST_PAUSE)), pause);
    }
  });

/** Permission for notifications, and this phone's address at the notification server. */
export const pushToken = {
  /** Asks whether notifications may be shown; ends whatever the answer. */
  async requestPushPermission(): Promise<void> {
    try {
      if (await notifications.requestPermission()) AppStatusManager.setIsUserEnablePush(true);
    } catch {
      AppStatusManager.setIsUserEnablePush(false);
    }
  },
  isEnablePush: (): Promise<boolean> => notifications.isPermitted().catch(() => false),
  /** Registers this phone with the notification server as the app starts, for nobody yet or for whom it remembers. */
  async addToken(userId?: number): Promise<void> {
    const owner = ownerOf(userId);
    newest = owner;
    // Somebody who is still logged in may only lack a line, and is to go on getting notifications.
    const isRemembered = Boolean(await AsyncStorageManager.get(StorageKeys.userType));
    await registerFor(owner, isRemembered ? undefined : FIRST_PAUSE);
  },
  /** From now on, whoever logs in gets notifications here, and nobody does any more once the session has ended. */
  followUser(): void {
    let userId = AppStatusManager.getId();
    AppStatusManager.followId((id) => {
      if (id === userId) return;
      userId = id;
      newest = ownerOf(id ?? undefined);
      registerFor(newest, FIRST_PAUSE);
    });
  },
};
