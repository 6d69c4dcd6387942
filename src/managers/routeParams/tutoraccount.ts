/*
 * Types the parameters of the tutor's account, price and premium pages, which `index.ts` merges
 * into `PageRoutes`. The editing pages take the current value together with a function that
 * receives the new one, so the opener keeps its own copy up to date. Both are optional, so a page
 * can't count on either.
 */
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
  /** This page and the next one return to the page before if `name` is their own route. */
  TutorAccountNewPriceModal: { name?: string } | undefined;
  TutorAccountFixPriceDetailModal: { name?: string } | undefined;
  TutorPremiumIntroPage: undefined;
  TutorPremiumRegisterPage: undefined;
  /**
   * The callback's argument has the same type as `availableTime`, so what it receives can be
   * passed in again the next time the page opens.
   */
  TutorPremiumAvailableTimePage:
    | { availableTime?: PremiumAvailableTime; updateAvailableTime?: (hours: PremiumAvailableTime) => void }
    | undefined;
  TutorPremiumSuccessPage: { isShowEdit?: boolean } | undefined;
};
