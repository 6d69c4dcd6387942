import { ServerConfig } from '@/config/ServerConfig';
import { deviceOS } from '@/platform/device';
import { notifications } from '@/platform/notifications';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AnalyticsManager } from './AnalyticsManager';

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
  /** Registers this phone with the notification server, for a user or for nobody yet. */
  async addToken(userId?: number): Promise<void> {
    // Another role may be in front by the time the token is there.
    const userType = AppStatusManager.getUserType();
    try {
      const token = await notifications.getToken();
      if (!token) return;
      AnalyticsManager.registerFCMToken(token);
      await fetch(ServerConfig.NOTIFICATION_URL, {
        method: 'POST',
        headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
        body: JSON.stringify({
          MID: { app: 'notification', service: 'addToken' },
          token,
          Platform: deviceOS(),
          APP_VERSION: AppStatusManager.getAppsVersion(),
          SID: userType === 'STUDENT' ? userId : undefined,
          TID: userType === 'TUTOR' ? userId : undefined,
        }),
      });
    } catch (error) {
      console.warn('The push token could not be registered', error);
    }
  },
};
