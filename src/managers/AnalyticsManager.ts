import { ServerConfig } from '@/config/ServerConfig';
import { setting } from '@/config/settings';
import { appAnalytics, socialEvents } from '@/platform/analytics';
import { deviceOS } from '@/platform/device';
import { supportChat } from '@/platform/supportChat';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { AppStatusManager } from '@/session/AppStatusManager';

type Params = Record<string, unknown>;

const DEFAULT_CURRENCY = 'HKD';

let isStarted = false;

/** Calls several analytics services. If one fails, the others are still called and the page isn't disturbed. */
const report = (...calls: (() => void)[]): void => {
  for (const call of calls) {
    try {
      call();
    } catch (error) {
      console.warn('An analytics service failed', error);
    }
  }
};

const inProduction = (...calls: (() => void)[]): void => {
  if (ServerConfig.ENVIRONMENT === 'PRODUCTION') report(...calls);
};

/**
 * Reports to all analytics services what users see and do. Use it instead of the services themselves. Only a
 * production build reports.
 */
export const AnalyticsManager = {
  startAnalytics(): void {
    isStarted = true;
    report(() =>
      usageAnalytics.start({
        androidKey: setting('USAGE_ANALYTICS_ANDROID_KEY'),
        iosKey: setting('USAGE_ANALYTICS_IOS_KEY'),
        version: String(AppStatusManager.getAppsVersion()),
      }),
    );
    AppStatusManager.followId(AnalyticsManager.setUserID);
  },
  /** The support chat delivers its messages through the push token on Android. */
  registerFCMToken(token: string): void {
    if (deviceOS() === 'android') report(() => supportChat.setPushToken(token));
  },
  setCurrentScreen(name: string): void {
    inProduction(
      () => appAnalytics.logScreenView({ screen_name: name, screen_class: name }),
      () => appAnalytics.logEvent(name),
    );
  },
  setUserID(id?: number | string | null): void {
    const isKnown = id !== undefined && id !== null && id !== '';
    const userId = isKnown ? String(id) : `a_${AppStatusManager.getAnonymousID()}`;
    inProduction(
      () => appAnalytics.setUserId(userId),
      () => socialEvents.setUserId(userId),
      () => isKnown && isStarted && usageAnalytics.setUserId(userId),
    );
  },
  logEvent(name: string, params?: Params, valueToSum?: number): void {
    inProduction(
      () => appAnalytics.logEvent(name, params),
      () => socialEvents.logEvent(name, params, valueToSum || undefined),
      () => isStarted && usageAnalytics.logEvent(name),
    );
  },
  logPurchase(price: number, currency: string | undefined, params: Params): void {
    inProduction(
      () => socialEvents.logPurchase(price, currency ?? DEFAULT_CURRENCY, params),
      () => appAnalytics.logEvent('in_app_purchase', { currency, price }),
    );
  },
};
