/*
 * Puts together the payment for lessons or a course. The price, wallet balance and chosen discount
 * go through the amounts functions to make one bill, and that bill feeds both the breakdown and
 * the order given to PaymentArea, so the sum shown and the sum paid can't differ. The transaction
 * history suggests a first discount and reveals a payment that still waits. Discount cards and the
 * referral field change the discount, which works the bill out again on the next render.
 */
import { useLoad } from '@/components/loading/useLoad';
import { useOnReconnect } from '@/components/page/useOnReconnect';
import type { PageHandle } from '@/components/page/usePage';
import { CaseType } from '@/data/caseKinds';
import type { CoursePayment } from '@/managers/routeParams/studentwallet';
import { useParams } from '@/managers/useParams';
import { loadCoupons } from '@/marketplace/money/loading';
import { ask } from '@/net/ask';
import type { MatchCaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { AppStatusManager } from '@/session/AppStatusManager';
import {
  amountToPay,
  billOf,
  courseAmount,
  getPlatformCharge,
  isCoursePayment,
  lastDiscount,
  priceOf,
} from './amounts';
import { CaseBreakdown } from './breakdown/CaseBreakdown';
import { ViewLivePaymentDetail } from './breakdown/ViewLivePaymentDetail';
import { couponOffer, fitsPayment } from './discounts/couponOffers';
import { DiscountCards } from './discounts/DiscountCards';
import { ReferralField } from './discounts/ReferralField';
import { useDiscount } from './discounts/useDiscount';
import { type Method, PaymentArea } from './methods/PaymentArea';
import { Assurance, NoPrice } from './Notes';
import { PaidAlready } from './PaidAlready';

export interface PayerProps {
  page: PageHandle;
  /** The money in the wallet that isn't on hold. It can be negative. */
  balance: number;
  /** In whole dollars. */
  scholarship: number;
}

/**
 * Case types whose lessons can be paid by credit card. A course can be paid so whatever its type.
 */
const CARD_CASES: number[] = [
  CaseType.olderFixedCharge,
  CaseType.quickMatch,
  CaseType.fixedCharge,
  CaseType.manual,
];

/** The payment for the lessons of a chatroom, or for a course. */
export const StudentAccountDepositView = ({
  page,
  balance,
  scholarship,
  caseDetail,
}: PayerProps & { caseDetail: MatchCaseRecord | CoursePayment }) => {
  const { isHideCoupon } = useParams<'StudentAccountDepositPage'>();
  // Narrows caseDetail for the rest of the component: only a course has a Code and add-ons, and
  // only a case has the IDs and NumOfClass used below.
  const isCourse = isCoursePayment(caseDetail);
  const price = priceOf(caseDetail);
  // For lessons the history is asked for by case and tutor, for a course without a filter. It
  // loads again on focus, so a payment begun elsewhere shows up on return, and PaymentArea is on
  // hold while a load is pending.
  const history = useLoad(
    () =>
      ask(requests.getStudentTransactionHistory(isCourse ? {} : { CID: caseDetail.ID, TID: caseDetail.TID })),
    { on: 'focus' },
  );
  useOnReconnect(history.reload);
  // Before the history arrives, the empty list gives NO_DISCOUNT. Later, a last use of $20 is
  // suggested if $21 is held, but not if exactly $20 is.
  const { discount, choose, referral } = useDiscount(lastDiscount(history.value ?? [], scholarship));
  // With isHideCoupon set, the coupons aren't loaded, and neither the cards nor the referral field
  // are shown.
  const coupons = useLoad(() => loadCoupons((held) => fitsPayment(held, caseDetail)), {
    enabled: !isHideCoupon,
    on: 'focus',
  });
  // This return must stay below the hooks, since React needs the same hooks in the same order on
  // each render.
  if (price === undefined) return <NoPrice />;
  // For a tuition of 1600, a balance of 300 and a coupon worth 100, the amount is 1200.
  // fromOwnMoney is 1500, because it leaves out the balance and any scholarship but keeps the
  // coupon.
  const bill = billOf(
    (money, choice) =>
      isCourse ? courseAmount(caseDetail, money, choice) : amountToPay(price, money, choice),
    balance,
    discount,
  );
  // Counts the discount but not the balance: paying from the wallet earns as much as paying by
  // another method. A course has no such figure.
  const charge = isCourse ? undefined : getPlatformCharge(price, discount, caseDetail.NumOfClass);
  const figures = { amount: bill.amount, balance, discount };
  // The first row is the same for every payment. In the second, AliPayBusiness needs a logged-in
  // user and CreditCard a course or a type in CARD_CASES; a method that isn't offered leaves false
  // in its place.
  const methods: (Method | false)[][] = [
    ['BankTransfer', 'FPS', false],
    [
      AppStatusManager.isUserLogin() && 'AliPayBusiness',
      (isCourse || CARD_CASES.includes(caseDetail.CaseType)) && 'CreditCard',
      'Octopus',
    ],
  ];

  return (
    <>
      {isCourse ? (
        <ViewLivePaymentDetail course={caseDetail} {...figures} />
      ) : (
        <CaseBreakdown caseDetail={caseDetail} {...figures} />
      )}
      {!isHideCoupon && (
        <DiscountCards
          page={page}
          scholarship={scholarship}
          coupons={coupons}
          offerOf={(coupon) => couponOffer(coupon, price, isCourse)}
          expiryPattern="YYYY/MM/DD HH:mm"
          tellsAddedCode
          onChoose={choose}
        />
      )}
      {!isHideCoupon && isCourse && caseDetail.isEnableReferral && (
        <ReferralField {...referral} onBlur={() => referral.check(caseDetail.Code)} />
      )}
      {!isCourse && <PaidAlready history={history.value} />}
      <PaymentArea
        page={page}
        order={{ kind: 'usual', caseDetail, ...bill, discount, charge }}
        methods={methods}
        isOnHold={referral.state === 'checking' || history.pending !== undefined}
      />
      {isCourse ? (
        <Assurance title="refund_live" text="refund_live_desp" />
      ) : (
        <>
          <Assurance title="guarateeLessonTime" text="paid" />
          <Assurance title="refund" text="power" />
        </>
      )}
    </>
  );
};
