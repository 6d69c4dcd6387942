/*
 * Works out what a premium booking costs and shows the breakdown, the discounts and the ways to
 * pay. The kind of booking sets the fee and decides whether coupons are loaded and offered. A
 * choice in `DiscountCards` updates `discount`, from which the bill is computed anew on each
 * render. The breakdown and the order share that bill, so the amount shown is the amount ordered.
 */
import { useState } from 'react';
import { useLoad } from '@/components/loading/useLoad';
import type { PremiumBookingDetail } from '@/managers/routeParams/studentwallet';
import { tuitionOf } from '@/marketplace/case/tuition';
import { loadCoupons } from '@/marketplace/money/loading';
import { amountToPay, billOf, bookingFee, bookingKind, NO_DISCOUNT, RENEWAL_OFFER } from './amounts';
import { CaseTypeThreeDetailView } from './breakdown/CaseTypeThreeDetailView';
import { cashOffer, fitsBooking } from './discounts/couponOffers';
import { DiscountCards } from './discounts/DiscountCards';
import { PaymentArea } from './methods/PaymentArea';
import { Assurance, NoPrice } from './Notes';
import type { PayerProps } from './StudentAccountDepositView';

interface PremiumViewProps extends PayerProps {
  booking: PremiumBookingDetail;
  isMatchedBefore: boolean;
}

/** The payment for lessons with a premium tutor. Only renewals can have a discount. */
export const AccountDepositPremiumView = ({
  page,
  balance,
  scholarship,
  booking,
  isMatchedBefore,
}: PremiumViewProps) => {
  // Only the discount cards change this, so bookings other than renewals keep `NO_DISCOUNT`.
  const [discount, setDiscount] = useState(NO_DISCOUNT);
  const kind = bookingKind(booking, isMatchedBefore);
  const coupons = useLoad(() => loadCoupons(fitsBooking), { enabled: kind === 'renewal', on: 'focus' });
  const tuition = tuitionOf(booking);
  // Must stay below the hooks, because React needs the same hooks to run on every render, with or
  // without a tuition.
  if (tuition === undefined) return <NoPrice />;
  const fee = bookingFee(tuition, kind);
  // The offer comes off before balance and discount are applied. The breakdown still gets the full
  // `fee`.
  const price = fee - (booking.isTrialDiscount ? RENEWAL_OFFER : 0);
  const bill = billOf((money, choice) => amountToPay(price, money, choice), balance, discount);

  return (
    <>
      <CaseTypeThreeDetailView {...{ booking, kind, tuition, fee, balance, discount }} amount={bill.amount} />
      {kind === 'renewal' && (
        <DiscountCards
          page={page}
          scholarship={scholarship}
          coupons={coupons}
          offerOf={cashOffer}
          expiryPattern="YYYY/MM/DD"
          onChoose={setDiscount}
        />
      )}
      <PaymentArea
        page={page}
        order={{ kind: 'premium', caseDetail: booking, ...bill, discount }}
        methods={[['AliPayBusiness', 'CreditCard', 'BankTransfer', 'FPS']]}
      />
      <Assurance title="refund_live" text="refund_live_desp" />
    </>
  );
};
