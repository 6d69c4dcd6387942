import type { PageParams } from './common';

export type RewardsRoutes = {
  StudentDiscountPage: PageParams | undefined;
  StudentDailyCheckinPage: PageParams | undefined;
  StudentPromotePage: PageParams | undefined;
  TutorDiscountPage: PageParams | undefined;
  TutorDailyCheckinPage: PageParams | undefined;
};
