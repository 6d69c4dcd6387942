import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { advertising } from '@/platform/advertising';
import { deviceOS } from '@/platform/device';
import { AdUnitConfig } from './AdUnitConfig';

/** Loads the full-screen advertisement for guests and reports how that went. The app never shows it. */
export const prepareInterstitial = async (): Promise<void> => {
  const id =
    AdUnitConfig[deviceOS() === 'ios' ? 'IOS_FULLSCREEN_CASE_DETAIL' : 'ANDROID_FULLSCREEN_CASE_DETAIL'];
  const isLoaded = await advertising.loadInterstitial(id, {
    isPersonalised: false,
    keywords: ['fashion', 'clothing'],
  });
  AnalyticsManager.logEvent(`C_Tutor_Home_DisplayAds${isLoaded ? 'Loaded' : 'Err'}`, { id });
};
