/*
 * Shows the operators' banners that fit this system in a carousel and passes each tap to
 * onClickBanner. What a banner may open is handed down as a host: the poster comes from the page,
 * the login step from the page or the guest gate, and the web dialog is kept here. The page can
 * pass its own list of banners; otherwise the list is read from the app's status on each render.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { WebViewDialog } from '@/components/dialogs/WebViewDialog';
import { Carousel } from '@/components/lists/Carousel';
import { t } from '@/i18n/Translations';
import { requireLogin } from '@/marketplace/account/guestGate';
import { deviceOS } from '@/platform/device';
import { AppStatusManager } from '@/session/AppStatusManager';
import type { HomeBannerItem } from '@/session/types';
import { getRelativelyHeight } from '@/tools/layout';
import { type BannerHost, onClickBanner } from './onClickBanner';

const TURNS_AFTER = 6000;

/** The platform's banners for this user and this system. */
export const shownBanners = (): HomeBannerItem[] =>
  (AppStatusManager.getInitBannerConfig()?.itemList ?? []).filter(
    ({ platform }) => !platform || platform === deviceOS(),
  );

interface SwiperBannerViewProps extends BannerHost {
  config: HomeBannerItem;
  keyIndex: number;
}

/**
 * The props besides config and keyIndex are gathered again as the host for onClickBanner. keyIndex
 * counts from 0 and the spoken label from 1, so the first banner is read out as number 1.
 */
const SwiperBannerView = ({ config, keyIndex, ...host }: SwiperBannerViewProps) => (
  <Buttons
    class="TouchableWithoutFeedback"
    aria-label={t('Notices.banner', { place: keyIndex + 1 })}
    style={[styles.banner, { backgroundColor: config.backgroundColor }]}
    onPress={() => onClickBanner(config, host)}
    // Empty, but needed: after a long press, with which users stop the carousel, letting go then doesn't count as a
    // tap.
    onLongPress={() => {}}
  >
    <Image alt="" source={config.url} contentFit="contain" style={styles.picture} />
  </Buttons>
);

/**
 * The page supplies only openInAppPoster of the host's openers, because web pages open in the
 * dialog below.
 */
interface PromotionBannersProps extends Pick<BannerHost, 'openInAppPoster'> {
  banners?: readonly HomeBannerItem[];
  showLoginRegister?: () => void;
}

/** The banners in a carousel that moves on by itself. */
export const PromotionBanners = ({
  banners = shownBanners(),
  showLoginRegister = requireLogin,
  openInAppPoster,
}: PromotionBannersProps) => {
  // Both the address and the open state of the web dialog: setting an address opens it, and
  // closing empties it again.
  const [webDialogUrl, setWebDialogUrl] = useState('');
  // The state's setter serves directly as openInAppWeb, so a banner opens the dialog just by
  // passing its address.
  const host = { openInAppPoster, openInAppWeb: setWebDialogUrl, showLoginRegister };
  return (
    <>
      <Carousel turnsAfter={TURNS_AFTER} dotStyle={styles.dot}>
        {banners.map((config, place) => (
          <SwiperBannerView
            key={`${config.analyticsKey} ${config.url}`}
            config={config}
            keyIndex={place}
            {...host}
          />
        ))}
      </Carousel>
      <WebViewDialog url={webDialogUrl} isShow={webDialogUrl !== ''} onClose={() => setWebDialogUrl('')} />
    </>
  );
};

const styles = StyleSheet.create({
  banner: { marginHorizontal: 10, padding: 2, borderRadius: 12 },
  picture: { width: '100%', maxHeight: getRelativelyHeight(165), aspectRatio: 3, borderRadius: 10 },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
