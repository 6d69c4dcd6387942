/*
 * Maps the name of each rewards screen to a function that returns its component. The pages are
 * imported at the top, so calling a function looks up the component but doesn't load its module.
 */
import { StudentDailyCheckinPage } from './coins/StudentDailyCheckinPage';
import { StudentDiscountPage } from './offers/StudentDiscountPage';
import { TutorDiscountPage } from './offers/TutorDiscountPage';
import { TutorDailyCheckinPage } from './passes/TutorDailyCheckinPage';
import { StudentPromotePage } from './StudentPromotePage';

/** Daily check-ins, offers and the campaign. */
export const rewardsScreens = {
  TutorDailyCheckinPage: () => TutorDailyCheckinPage,
  StudentDailyCheckinPage: () => StudentDailyCheckinPage,
  StudentDiscountPage: () => StudentDiscountPage,
  TutorDiscountPage: () => TutorDiscountPage,
  StudentPromotePage: () => StudentPromotePage,
};
