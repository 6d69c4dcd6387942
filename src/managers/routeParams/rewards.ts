interface OffersParams {
  /** Place of the card to show first. */
  tabIndex?: number;
  from?: string;
}

export type RewardsRoutes = {
  /** No page asks for the e-voucher's dialog at present. */
  StudentDiscountPage: (OffersParams & { showVoucher?: boolean }) | undefined;
  StudentDailyCheckinPage: undefined;
  StudentPromotePage: { from?: string } | undefined;
  TutorDiscountPage: OffersParams | undefined;
  TutorDailyCheckinPage: { afterCheckin?: () => void } | undefined;
};
