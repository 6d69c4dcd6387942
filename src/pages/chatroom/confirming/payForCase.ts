/*
 * Takes the user from the chat room to the deposit page and brings the result of a payment back
 * into the room. The page calls `paymentSuccess`, which logs the payment and then branches on the
 * method. A method that settles at once refreshes the wallet and matches the case, while another
 * just marks a receipt as sent.
 */
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { isClosed } from '@/marketplace/case/caseRules';
import { isSettledAtOnce } from '@/marketplace/money/platforms';
import { CaseStatus, type MatchCaseRecord, type TransactionPlatform } from '@/net/records';
import { takeMatch } from '../room/pushes';
import { logEvents, type Room } from '../room/Room';
import { readRoom, refreshWallet } from '../room/reading';
import { subjectClassOf } from './askStatus';

/** The button that was pressed: the box's "pay", the box's "pay again", or the bar's. */
type Source = 'first' | 'again' | 'bar';

/**
 * A method missing from this table is logged with `APPROVED_LATER`.
 */
const FUNNEL_CODES: Partial<Record<TransactionPlatform, string>> = {
  CreditCard: '4a',
  Scholarship: '4b',
  AliPayBusiness: '4d',
};
const APPROVED_LATER = '4c';
const CHECKOUT_VALUE = 500;

/**
 * Paying again by CreditCard logs `Funnel_Case_Step_4_re` and `Funnel_Case_Step_4a_re`, each also
 * with the subject added, and leaves out the event for the case type. The checkout event is sent
 * for `first` alone, not for the bar.
 */
const logPayment = (record: MatchCaseRecord, source: Source, method: TransactionPlatform): void => {
  const subject = subjectClassOf(record);
  const again = source === 'again' ? '_re' : '';
  const step = `Funnel_Case_Step_4${again}`;
  logEvents([step, ...(again ? [] : [`Funnel_Case${record.CaseType}_Step_4`]), `${step}_${subject}`]);
  if (source === 'first')
    AnalyticsManager.logEvent(
      'fb_mobile_initiated_checkout',
      { fb_currency: 'HKD', fb_content_type: record.Level },
      CHECKOUT_VALUE,
    );
  const way = `Funnel_Case_Step_${FUNNEL_CODES[method] ?? APPROVED_LATER}${again}`;
  logEvents([way, `${way}_${subject}`], { CountinuedCount: record.ContinuedCaseCount ?? 0 });
};

/** Opens the deposit page, which tells the room once a payment was made. */
export const payForCase = (room: Room, source: Source): void => {
  // This record is kept for the page and the log, whereas the check after payment reads the room
  // again, since the case may have closed in between.
  const { caseDetail } = room.get();
  if (caseDetail?.Status !== CaseStatus.awaitingPayment) return;
  AnalyticsManager.logEvent(
    source === 'again' ? 'C_Student_ChatRoom_PaymentAgain' : 'C_Student_ChatRoom_Payment',
  );
  navigate('StudentAccountDepositPage', {
    caseDetail,
    go_back_key: room.pageKey,
    paymentSuccess(method, scholarship) {
      logPayment(caseDetail, source, method);
      if (!isSettledAtOnce(method)) return room.apply({ kind: 'receiptSent' });
      refreshWallet(room);
      // Lessons that have lapsed or were cancelled meanwhile aren't matched by their payment.
      if (isClosed(room.get().caseDetail ?? caseDetail)) readRoom(room);
      else takeMatch(room, { kind: 'paidAtOnce', scholarship });
    },
  });
};
