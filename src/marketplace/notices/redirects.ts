import { currentRoute, navigate, navigateToTab, openInTab, push } from '@/managers/navigation';
import { openCreateCase } from '@/marketplace/case/openers';
import { redirectTo } from '@/platform/links';
import { AppStatusManager } from '@/session/AppStatusManager';
import type { Redirect } from '@/session/types';

/** What a promotion passes to the page that it opens. */
interface Offer {
  code?: string;
  imageUrl?: string;
}

/** The places in the app that one kind of promotion can open, by name. */
export type Places = Readonly<Record<string, { needsLogin?: true; open: (offer: Offer) => void }>>;

const HOME = 'StudentSubjectHome';
const FROM_GREETING = { from: 'StudentFirstInitView' };

const isAtHome = () => currentRoute() === HOME;

const coupon: Places[string] = {
  needsLogin: true,
  open: ({ code, imageUrl }) => navigate('StudentCouponPage', { CouponCode: code, imageUrl }),
};
const promote: Places[string] = { open: () => navigate('StudentPromotePage') };

/** The places for highlight messages and for the tutor's posters. */
export const COUPON_ONLY: Places = { coupon };

export const TUTOR_BANNER_PLACES: Places = {
  coupon,
  referral: { needsLogin: true, open: () => navigateToTab('DiscountPage') },
};

export const STUDENT_BANNER_PLACES: Places = {
  coupon,
  promote,
  promote_login: { ...promote, needsLogin: true },
  tutorlist: { open: () => navigate('SearchCase') },
  premiumtutor: { open: () => navigate('StudentPremiumTutorialPoster') },
  referral: { needsLogin: true, open: () => navigate('StudentDiscountPage', { tabIndex: 1 }) },
  createcase: { needsLogin: true, open: ({ imageUrl }) => openCreateCase({ imageUrl }) },
};

export const STUDENT_POSTER_PLACES: Places = {
  coupon,
  promote,
  premium_tutor: {
    open: () =>
      isAtHome()
        ? navigate('StudentPremiumTutorialPoster')
        : openInTab('AfterLoginStudentMain', HOME, {
            screen: 'StudentPremiumTutorialPoster',
            params: FROM_GREETING,
          }),
  },
  tutorlist: {
    open: () => {
      if (isAtHome()) return navigate('SearchCase');
      navigateToTab(HOME);
      navigate('SearchCase', FROM_GREETING);
    },
  },
  referral: { needsLogin: true, open: () => navigate('StudentDiscountPage') },
  live_course_list: {
    open: () => AppStatusManager.isEnableLiveCourseDisplay() && navigateToTab('StudentLiveHome'),
  },
  live_course_list_target: {
    open: ({ code }) => code && navigate('StudentLiveTutorialDetailPageV2', { CourseCode: code }),
  },
  createcase: { needsLogin: true, open: () => push('CreateCaseV2') },
};

export interface RedirectHost {
  places: Places;
  /** Asks a guest to sign up or log in. */
  showLoginRegister?: () => void;
  /** Shows a web address on the present page. Without this function it opens on a new page. */
  openInAppWeb?: (url: string) => void;
}

/** Opens what a banner, a poster or a highlight message names. A place that isn't in `places` opens nothing. */
export const followRedirect = (
  { redirectType, redirect, ...offer }: Redirect & Offer,
  host: RedirectHost,
): void => {
  const { places, showLoginRegister, openInAppWeb = (url) => navigate('CustomWebPage', { url }) } = host;
  if (!redirect) return;
  if (redirectType === 'external') redirectTo(redirect);
  else if (redirectType === 'inapp_web') openInAppWeb(redirect);
  else if (places[redirect]?.needsLogin && !AppStatusManager.isUserLogin()) showLoginRegister?.();
  else if (Object.hasOwn(places, redirect))
    places[redirect]?.open({ code: offer.code, imageUrl: offer.imageUrl });
};
