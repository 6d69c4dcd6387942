interface OffersParams {
  /** The card to show first, counted from 0. */
  tabIndex?: number;
  from?: string;
}

export type RewardsRoutes = {
  /** `showVoucher` opens the e-voucher's dialog; no page passes it at present. */
  StudentDiscountPage: (OffersParams & { showVoucher?: boolean }) | undefined;
  StudentDailyCheckinPage: undefined;
  StudentPromotePage: { from?: string } | undefined;
  TutorDiscountPage: OffersParams | undefined;
  TutorDailyCheckinPage: { afterCheckin?: () => void } | undefined;
};
