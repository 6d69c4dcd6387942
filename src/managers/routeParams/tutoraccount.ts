import type { PageParams } from './common';

export type TutorAccountRoutes = {
  AccountSummary: PageParams | undefined;
  AccountSettingPage: PageParams | undefined;
  DiscountPage: PageParams | undefined;
  TutorPriceSettingPage: PageParams | undefined;
  LanguageSelectPage: PageParams | undefined;
  FeedBackPage: undefined;
  TutorPremiumIntroPage: PageParams | undefined;
  TutorPremiumRegisterPage: PageParams | undefined;
  TutorPremiumAvailableTimePage: PageParams | undefined;
  TutorPremiumSuccessPage: PageParams | undefined;
};
