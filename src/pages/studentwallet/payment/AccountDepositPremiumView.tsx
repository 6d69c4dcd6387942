import { useState } from 'react';
import { useLoad } from '@/components/loading/useLoad';
import { sameId } from '@/data/lookup';
import type { PremiumBookingDetail } from '@/managers/routeParams/studentwallet';
import { tuitionOf } from '@/marketplace/case/tuition';
import { ask } from '@/net/ask';
import { requests } from '@/net/requests';
import { amountToPay, bookingFee, bookingKind, NO_DISCOUNT, payFromWallet, RENEWAL_OFFER } from './amounts';
import { CaseTypeThreeDetailView } from './breakdown/CaseTypeThreeDetailView';
import { cashOffer, fitsBooking } from './discounts/couponOffers';
import { DiscountCards } from './discounts/DiscountCards';
import { useCoupons } from './discounts/useCoupons';
import { PaymentArea } from './methods/PaymentArea';
import { Assurance, NoPrice } from './Notes';
import { PaidByReceipt } from './PaidByReceipt';
import type { PayerProps } from './StudentAccountDepositView';

interface PremiumViewProps extends PayerProps {
  booking: PremiumBookingDetail;
  isMatchedBefore: boolean;
}

/** The payment for lessons with a premium tutor. Only renewals can have a discount. */
export const AccountDepositPremiumView = ({
  page,
  wallet,
  scholarship,
  booking,
  isMatchedBefore,
}: PremiumViewProps) => {
  const [discount, setDiscount] = useState(NO_DISCOUNT);
  const history = useLoad(() => ask(requests.getStudentTransactionHistory()), { on: 'focus' });
  const kind = bookingKind(booking, isMatchedBefore);
  const { coupons, coupon } = useCoupons({
    enabled: kind === 'renewal',
    fits: fitsBooking,
    chosen: discount,
    choose: setDiscount,
  });
  const tuition = tuitionOf(booking);
  if (tuition === undefined) return <NoPrice />;
  const fee = bookingFee(tuition, kind);
  const price = fee - (booking.isTrialDiscount ? RENEWAL_OFFER : 0);
  const balance = wallet.net;
  const { amount, fromWallet } = payFromWallet((money) => amountToPay(price, money, discount), balance);

  return (
    <>
      <CaseTypeThreeDetailView {...{ booking, kind, tuition, fee, amount, balance, discount }} />
      {kind === 'renewal' && (
        <DiscountCards
          page={page}
          price={price}
          scholarship={scholarship}
          coupons={coupons}
          offerOf={cashOffer}
          expiryPattern="YYYY/MM/DD"
          onChoose={setDiscount}
        />
      )}
      <PaidByReceipt
        history={history.value}
        isForThis={({ CID, TID }) => !CID && sameId(TID, booking.TID)}
        kind="booking"
      />
      <PaymentArea
        page={page}
        coupon={coupon}
        order={{ kind: 'premium', caseDetail: booking, amount, fromWallet, discount }}
        isOnHold={history.pending !== undefined}
        methods={[['AliPayBusiness', 'CreditCard', 'BankTransfer', 'FPS']]}
      />
      <Assurance title="refund_live" text="refund_live_desp" />
    </>
  );
};
