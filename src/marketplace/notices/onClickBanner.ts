/*
 * Turns a tapped banner into at most one logged event and one action: a poster opened by its key,
 * or a redirect through the table of places for the present role.
 */
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { loginLetter } from '@/marketplace/account/loginLetter';
import { isTutor } from '@/session/role';
import type { HomeBannerItem } from '@/session/types';
import { followRedirect, STUDENT_BANNER_PLACES, TUTOR_BANNER_PLACES } from './redirects';

export interface BannerHost {
  showLoginRegister: () => void;
  openInAppWeb: (url: string) => void;
  openInAppPoster: (analyticsKey: string) => void;
}

/** Follows a tap on a banner, on the student's home and on the tutor's case list. */
export const onClickBanner = (banner: HomeBannerItem, host: BannerHost): void => {
  const { analyticsKey = '', couponCode, redirectImage } = banner;
  if (analyticsKey) AnalyticsManager.logEvent(`CS${loginLetter()}_HomeBanner_${analyticsKey}`);
  const places = isTutor() ? TUTOR_BANNER_PLACES : STUDENT_BANNER_PLACES;
  // This test comes first because `followRedirect` has no case for posters and would look
  // `redirect` up in `places`.
  if (banner.redirectType === 'inapp_poster') host.openInAppPoster(analyticsKey);
  else followRedirect({ ...banner, code: couponCode, imageUrl: redirectImage }, { ...host, places });
};
