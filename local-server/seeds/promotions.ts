import type { BannerConfig, HomeBannerItem, PosterPopupConfig, RoleStates } from '@/session/types';

/** In this mode a poster comes only when its banner is tapped. */
const ON_REQUEST = 2;

const forGuestAndUser = <Config>(config: Config) => ({ before: config, after: config });

/** The banners and posters that the version check announces. */
export const promotions = (
  host: string,
): { BannerConfig: RoleStates<BannerConfig>; PopupConfig: RoleStates<PosterPopupConfig> } => {
  const picture = (name: string) => `${host}/app/img/tmp/${name}.png`;
  const banner = (analyticsKey: string, leadsTo: HomeBannerItem): HomeBannerItem => ({
    analyticsKey,
    url: picture(`banner_${analyticsKey}`),
    platform: '',
    ...leadsTo,
  });
  const referralPoster = {
    analyticsKey: 'referral',
    url: picture('poster_referral'),
    aspectRatio: 0.75,
    btn: { label: '立即推薦', redirect: 'referral' },
  };
  return {
    BannerConfig: {
      student: forGuestAndUser({
        itemList: [
          banner('premium', { redirect: 'premiumtutor' }),
          banner('coupon', { redirect: 'coupon', couponCode: 'FIRST85' }),
          banner('referral', { redirectType: 'inapp_poster' }),
        ],
      }),
    },
    PopupConfig: { student: forGuestAndUser({ mode: ON_REQUEST, itemList: [referralPoster] }) },
  };
};
