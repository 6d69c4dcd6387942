/*
 * Prepares the deposit for a payment proven by a picture, sends it, and leads the user out of the
 * page. The route's parameters and the platform's entry in receiptMethods decide the amounts,
 * event names and destination. The returned setImage submits the picture, logs the result and
 * opens a dialog; navigation waits until the success dialog calls its cancel callback.
 */
import { useRef } from 'react';
import type { PageHandle } from '@/components/page/usePage';
import { CaseType } from '@/data/caseKinds';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack, isPageOpen, navigate } from '@/managers/navigation';
import { usePageKey, useParams } from '@/managers/useParams';
import { toCents } from '@/marketplace/money/balance';
import type { Id } from '@/net/envelope';
import type { ReceiptPlatform, TransactionRequest } from '@/net/records';
import { done } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
import { leavePage } from '../leavePage';
import { paidForOf } from '../payment/methods/order';
import { type Ending, receiptMethods } from './receiptMethods';
import { sendReceipt } from './sendReceipt';

const TOP_UP_STEP = 50;

/** The amounts of a payment by receipt, and all that happens once its picture is chosen. */
export const useReceipt = (page: PageHandle, platform: ReceiptPlatform) => {
  const params = useParams<'AccountDepositFPS'>();
  const { price = 100, caseDetail = {}, go_back_key, paymentSuccess } = params;
  const pageKey = usePageKey();
  const method = receiptMethods[platform];
  const { event, successEvent = event, funnelStep, purchase = platform, takesFee, endsAt } = method;
  const isTutor = AppStatusManager.getUserType() === 'TUTOR';
  const isPremium = params.caseType === CaseType.premiumTutor;
  // The fee is cut to whole dollars and applies just to tutors on platforms that take one: 12.9
  // becomes 12, and a student's fee is 0.
  const adminFee = isTutor && takesFee ? Math.trunc(params.adminFee ?? 0) : 0;

  const endAt = (place: Ending) => {
    if (place === 'account') return navigate('AfterLoginTutorMain', { screen: 'AccountSummary' });
    // Two pages back means leaving this page first and then going back once more; go_back_key
    // matters for 'opener' alone.
    leavePage(pageKey, place === 'opener' ? go_back_key : undefined);
    if (place === 'twoBack') goBack();
  };
  const leaveAsStudent = () => {
    paymentSuccess?.(platform);
    // paymentSuccess may have navigated already, so the page must still be open before it is left
    // here. A premium case is left to that callback.
    if (!isPremium && isPageOpen(pageKey)) endAt(endsAt.student);
  };
  // For WechatPay a tutor's event is S_Tutor_DP_Wechat_Upload_Success, as successEvent replaces
  // event. The purchase is logged at the price without the admin fee.
  const logSuccess = () => {
    const events = isTutor
      ? [
          `S_Tutor_DP_${successEvent}_Upload_Success`,
          `Funnel_Tutor_Step_${funnelStep}`,
          'Funnel_Tutor_Step_2',
        ]
      : [`S_Student_DP_${successEvent}_Upload_Success`];
    for (const name of events) AnalyticsManager.logEvent(name);
    AnalyticsManager.logPurchase(price, 'HKD', { param: purchase });
  };

  const deposit: TransactionRequest = {
    action: 'DP',
    platform,
    ...paidForOf(caseDetail),
    Amount: toCents(price + adminFee),
    scholarship: params.selectedScholarship ?? 0,
    couponCode: params.couponCode ?? null,
    ReferralID: params.referralID ?? null,
    CaseDetail: isPremium ? caseDetail : undefined,
  };
  const record = useRef<Id>(undefined);
  const setImage = async (picture: string) => {
    // A failed upload is wrapped in done too, so that its problem and its record both come back as
    // a value.
    const sent = await page.submit(async () => done(await sendReceipt(deposit, picture, record.current)), {
      pays: true,
    });
    if (!sent) return;
    const { problem } = sent.value;
    // After a success this is undefined, so another picture registers a new deposit; after a
    // failed upload it holds the record to reuse.
    record.current = sent.value.record;
    const middleWord = t('General.confirm');
    if (problem) {
      AnalyticsManager.logEvent(`S_Tutor_DP_${event}_Upload_Fail`);
      return page.openDialog({ title: t('General.uploadFail'), content: problem, middleWord });
    }
    logSuccess();
    page.openDialog({
      title: t('General.uploadSucess'),
      content: t(
        `Tab4_Tutor.AccountDepositPayment.${platform === 'BankTransfer' ? 'uploaded' : 'uploadDone'}`,
      ),
      middleWord,
      cancelable: false,
      cancel: () => {
        if (isTutor) endAt(endsAt.tutor);
        else leaveAsStudent();
      },
    });
  };

  // For tutors the price is rounded up to a multiple of 50: 120 / 50 is 2.4, which goes up to 3
  // and gives 150.
  const dollar = isTutor ? Math.ceil(Math.trunc(price) / TOP_UP_STEP) * TOP_UP_STEP : price;
  return { isTutor, dollar, adminFee, setImage };
};
