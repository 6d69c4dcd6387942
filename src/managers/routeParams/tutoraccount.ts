import type { PremiumAvailableTime, PriceSetting } from '@/net/records';

export type TutorAccountRoutes = {
  AccountSummary: undefined;
  AccountSettingPage: undefined;
  DiscountPage: undefined;
  TutorPriceSettingPage:
    | {
        isEditMode?: boolean;
        teachYear?: readonly string[];
        priceGroup?: PriceSetting;
        callback?: (prices: PriceSetting) => void;
      }
    | undefined;
  LanguageSelectPage: { language?: string; updateLanguage?: (language: string) => void } | undefined;
  FeedBackPage: undefined;
  /** With its own route as `name`, each of these two returns to its opener. */
  TutorAccountNewPriceModal: { name?: string } | undefined;
  TutorAccountFixPriceDetailModal: { name?: string } | undefined;
  TutorPremiumIntroPage: undefined;
  TutorPremiumRegisterPage: undefined;
  TutorPremiumAvailableTimePage:
    | { availableTime?: PremiumAvailableTime; updateAvailableTime?: (hours: PremiumAvailableTime) => void }
    | undefined;
  TutorPremiumSuccessPage: { isShowEdit?: boolean } | undefined;
};
