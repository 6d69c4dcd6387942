/*
 * Shows the promotion banners of the app's initial configuration that homeBanners lets through for
 * this system and the hidden key. The list is worked out while rendering, so the row keeps no
 * state.
 */
import { setting } from '@/config/settings';
import { t } from '@/i18n/Translations';
import { PromotionBanners } from '@/marketplace/notices/PromotionBanners';
import { deviceOS } from '@/platform/device';
import { AppStatusManager } from '@/session/AppStatusManager';
import { showLoginRegisterDialog } from '../openers';
import { HomeSection } from './HomeSection';
import { homeBanners } from './homeRules';

export const PromotionBannerRow = ({ openInAppBanner }: { openInAppBanner: (key: string) => void }) => {
  const configured = AppStatusManager.getInitBannerConfig()?.itemList ?? [];
  const banners = homeBanners(configured, deviceOS(), setting('HIDDEN_BANNER_KEY'));
  // Without a configuration, or with every banner filtered out, the section goes away together
  // with its title.
  if (banners.length === 0) return null;
  return (
    <HomeSection title={t('Tab1_Student.StudentSubjectHomePage.promotionAndDiscount')}>
      <PromotionBanners
        banners={banners}
        showLoginRegister={showLoginRegisterDialog}
        openInAppPoster={openInAppBanner}
      />
    </HomeSection>
  );
};
