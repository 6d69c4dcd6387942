import { useLoad } from '@/components/loading/useLoad';
import type { PageHandle } from '@/components/page/usePage';
import { CaseType } from '@/data/caseKinds';
import type { CoursePayment } from '@/managers/routeParams/studentwallet';
import { useParams } from '@/managers/useParams';
import { isShortTermCourse } from '@/marketplace/case/caseRules';
import type { Wallet } from '@/marketplace/money/balance';
import { isPledgedElsewhere } from '@/marketplace/money/coupons';
import { ask } from '@/net/ask';
import type { MatchCaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { AppStatusManager } from '@/session/AppStatusManager';
import {
  amountToPay,
  courseAmount,
  freeMoney,
  getPlatformCharge,
  isCoursePayment,
  lastDiscount,
  payFromWallet,
  priceOf,
} from './amounts';
import { CaseBreakdown } from './breakdown/CaseBreakdown';
import { ViewLivePaymentDetail } from './breakdown/ViewLivePaymentDetail';
import { couponOffer, fitsPayment } from './discounts/couponOffers';
import { DiscountCards } from './discounts/DiscountCards';
import { ReferralField } from './discounts/ReferralField';
import { useCoupons } from './discounts/useCoupons';
import { useDiscount } from './discounts/useDiscount';
import { type Method, PaymentArea } from './methods/PaymentArea';
import { Assurance, NoPrice } from './Notes';
import { PaidByReceipt } from './PaidByReceipt';

export interface PayerProps {
  page: PageHandle;
  wallet: Wallet;
  /** The scholarship available for this payment, in whole dollars. */
  scholarship: number;
}

const CARD_CASES: number[] = [
  CaseType.olderFixedCharge,
  CaseType.quickMatch,
  CaseType.fixedCharge,
  CaseType.manual,
];

/** The payment for the lessons of a chatroom, or for a course. */
export const StudentAccountDepositView = ({
  page,
  wallet,
  scholarship,
  caseDetail,
}: PayerProps & { caseDetail: MatchCaseRecord | CoursePayment }) => {
  const { isHideCoupon } = useParams<'StudentAccountDepositPage'>();
  const isCourse = isCoursePayment(caseDetail);
  const ofCase = isCourse ? {} : { CID: caseDetail.ID, TID: caseDetail.TID };
  const place = isCourse ? { Code: caseDetail.Code } : ofCase;
  const history = useLoad(() => ask(requests.getStudentTransactionHistory(ofCase)), { on: 'focus' });
  const price = priceOf(caseDetail);
  const { discount, choose, referral } = useDiscount(
    lastDiscount(history.value ?? [], scholarship, price ?? 0),
  );
  const { coupons, coupon } = useCoupons({
    enabled: !isHideCoupon,
    fits: (held) => fitsPayment(held, caseDetail) && !isPledgedElsewhere(held, place),
    chosen: discount,
    choose,
  });
  if (price === undefined) return <NoPrice />;
  const balance = isCourse ? wallet.net : freeMoney(wallet, price, history.value ?? []);
  const { amount, fromWallet } = payFromWallet(
    (money) => (isCourse ? courseAmount(caseDetail, money, discount) : amountToPay(price, money, discount)),
    balance,
  );
  const charge = isCourse ? undefined : getPlatformCharge(price, discount, caseDetail.NumOfClass);
  const figures = { amount, balance, discount };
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
          price={price}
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
      <PaidByReceipt
        history={history.value}
        isForThis={({ CID, Code }) => (isCourse ? Code === caseDetail.Code : Boolean(CID))}
      />
      <PaymentArea
        page={page}
        coupon={coupon}
        order={{ kind: 'usual', caseDetail, amount, fromWallet, discount, charge }}
        methods={methods}
        isOnHold={referral.state === 'checking' || history.pending !== undefined}
      />
      {isCourse ? (
        <Assurance title="refund_live" text="refund_live_desp" />
      ) : (
        <>
          <Assurance title="guarateeLessonTime" text="paid" />
          <Assurance title="refund" text={isShortTermCourse(caseDetail) ? 'power' : 'powerTwoLessons'} />
        </>
      )}
    </>
  );
};
