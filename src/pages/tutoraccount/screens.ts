/*
 * Maps the page names used for navigation to the components of the tutor's account area. The
 * values are functions, so a component is looked up when its page is asked for and not when the
 * map is built. The keys are what callers pass to `navigate`, `push` or `replace`, so renaming one
 * means changing those calls too.
 */
import { TutorDetailPage } from './detail/TutorDetailPage';
import { TutorPremiumAvailableTimePage } from './premium/TutorPremiumAvailableTimePage';
import { TutorPremiumIntroPage } from './premium/TutorPremiumIntroPage';
import { TutorPremiumRegisterPage } from './premium/TutorPremiumRegisterPage';
import { TutorPremiumSuccessPage } from './premium/TutorPremiumSuccessPage';
import { TutorAccountFixPriceDetailModal, TutorAccountNewPriceModal } from './prices/feeScheme';
import { TutorPriceSettingPage } from './prices/TutorPriceSettingPage';
import { AccountSettingPage } from './settings/AccountSettingPage';
import { LanguageSelectPage } from './settings/LanguageSelectPage';
import { TutorAccountSummaryPage } from './summary/TutorAccountSummaryPage';
import { TutorReferralPage } from './TutorReferralPage';

/** The tutor's account, prices and premium programme. */
export const tutorAccountScreens = {
  // Here the page name differs from the component's name, so a search for one won't find the
  // other.
  AccountSummary: () => TutorAccountSummaryPage,
  // The referral page also goes by a different name in navigation.
  DiscountPage: () => TutorReferralPage,
  AccountSettingPage: () => AccountSettingPage,
  LanguageSelectPage: () => LanguageSelectPage,
  TutorDetailPage: () => TutorDetailPage,
  // One entry serves both the overview and the editor; the parameters tell them apart.
  TutorPriceSettingPage: () => TutorPriceSettingPage,
  TutorAccountNewPriceModal: () => TutorAccountNewPriceModal,
  TutorAccountFixPriceDetailModal: () => TutorAccountFixPriceDetailModal,
  TutorPremiumIntroPage: () => TutorPremiumIntroPage,
  TutorPremiumRegisterPage: () => TutorPremiumRegisterPage,
  // Opened from step two of the application, with the current hours and a callback as parameters.
  TutorPremiumAvailableTimePage: () => TutorPremiumAvailableTimePage,
  TutorPremiumSuccessPage: () => TutorPremiumSuccessPage,
};
