import { useRef, useState } from 'react';
import type { ModalHandle } from '@/components/layers/useModalHandle';
import type { PageHandle } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import type { ReceiptPageParams } from '@/managers/routeParams/studentwallet';
import { usePageKey, useParams } from '@/managers/useParams';
import { type Failure, failureCode, failureText } from '@/net/failureText';
import { ConfirmResultCode, type TransactionPlatform } from '@/net/records';
import { done, isReplyLost } from '@/net/results';
import { createCardToken } from '@/platform/cards';
import { serverTime } from '@/platform/clock';
import { leavePage } from '../../leavePage';
import type { ChosenCoupon } from '../discounts/useCoupons';
import { words } from '../words';
import { leftWebPayments } from './leftWebPayments';
import { findBan, findObstacle, type NotDue, whyNotDue } from './obstacles';
import { type Order, receiptParamsOf } from './order';
import {
  amountQuestion,
  checkedByHandDialog,
  failedDialog,
  paidDialog,
  resultDialog,
  settledDialog,
  settledQuestion,
  unknownDialog,
} from './paymentDialogs';
import { deposit, payOnce, type WebPayment } from './payOnce';

/** The card service accepts only amounts above this. */
const CARD_MINIMUM = 4;

const logTap = ({ kind }: Order, name: string) =>
  AnalyticsManager.logEvent(`C_Student_DP${kind === 'premium' ? '3' : ''}_${name}`);

const logPurchase = ({ amount }: Order, platform: TransactionPlatform) =>
  AnalyticsManager.logPurchase(amount, 'HKD', { param: `${platform} Deposit` });

/** Refusals after which other lesson times must be chosen. */
const BAD_TIMES: unknown[] = [ConfirmResultCode.lessonsOverlap];

const cardFailureText = (failure: Failure): string =>
  BAD_TIMES.includes(failureCode(failure)) ? failureText(failure) : words('topupFail');

/** The server's code when a payment's coupon can't be used, or no longer. */
const COUPON_REFUSED = -2101;

/** All ways to pay, from the tap on a method to the outcome. Each keeps the order with which it began. */
export const usePayment = (page: PageHandle, coupon: ChosenCoupon) => {
  const { go_back_key, paymentSuccess } = useParams<'StudentAccountDepositPage'>();
  const pageKey = usePageKey();
  const cardModal = useRef<ModalHandle>(null);
  const [cardOrder, setCardOrder] = useState<Order>();
  const [webPayment, setWebPayment] = useState<WebPayment>();

  const leave = () => leavePage(pageKey);
  const finish = ({ kind, charge }: Order, method: TransactionPlatform) => {
    paymentSuccess?.(method, method === 'AliPayBusiness' ? 0 : charge);
    leavePage(pageKey, kind === 'usual' && method !== 'Scholarship' ? go_back_key : undefined);
  };
  const isCouponGone = (failure: Failure) => failureCode(failure) === COUPON_REFUSED;
  const tellNotDue = (reason: NotDue | 'timeTaken') =>
    page.openDialog(resultDialog(t('General.reminder'), t(`Payment.${reason}`), leave));
  /**
   * Sends one payment at a time, and none to a tutor who was banned while the page was open. Meanwhile, the student can't
   * leave the page.
   */
  const locked = async <Value>(order: Order, pay: () => Promise<Value>): Promise<Value | undefined> => {
    const ended = await page.submit(
      async () => {
        const ban = await findBan(order);
        if (ban.kind !== 'done') return ban;
        return done(ban.value ? { reason: ban.value } : { outcome: await pay() });
      },
      { pays: true },
    );
    if (ended?.value.reason) tellNotDue(ended.value.reason);
    return ended?.value.outcome;
  };
  /** True if the server refused a payment that is no longer due. The student reads why. */
  const isToldNotDue = async (order: Order, failure: Failure) => {
    if (failure.kind !== 'refused') return false;
    const reason = (await page.submit(() => whyNotDue(order), { onFailure: () => true }))?.value;
    if (reason) tellNotDue(reason);
    return reason !== undefined;
  };
  /** Shows a failure. If the payment was never sent, the page stays open and keeps the coupon. */
  const showFailure = async (order: Order, failure: Failure, title: string, text: string) => {
    if (isCouponGone(failure)) coupon.drop();
    else if (await isToldNotDue(order, failure)) return;
    else if (failure.kind === 'refused') page.openDialog(resultDialog(title, text, leave));
    else page.openDialog(isReplyLost(failure) ? unknownDialog(leave) : failedDialog(failureText(failure)));
  };

  const depositByScholarShip = async (order: Order) => {
    if (order.kind === 'premium') logTap(order, 'Balance');
    const outcome = await locked(order, () => payOnce(order, 'Scholarship'));
    if (!outcome) return;
    if (outcome.kind !== 'done') return showFailure(order, outcome, t('General.error'), failureText(outcome));
    logPurchase(order, 'Scholarship');
    page.openDialog(settledDialog(order, () => finish(order, 'Scholarship')));
  };

  const depositByCreditCard = async (order: Order) => {
    if (order.kind === 'premium') logTap(order, 'CreditCard_Confirm');
    const card = createCardToken();
    const outcome = await locked(order, async () => {
      const { token, error } = await card;
      return token ? payOnce(order, 'CreditCard', token.id) : { kind: 'badCard' as const, error };
    });
    if (!outcome) return;
    if (outcome.kind === 'badCard') return page.openDialog(failedDialog(outcome.error, leave));
    if (outcome.kind !== 'done')
      return showFailure(order, outcome, t('General.reminder'), cardFailureText(outcome));
    logPurchase(order, 'CreditCard');
    page.openDialog(paidDialog(order, () => finish(order, 'CreditCard')));
  };

  /** No money moves before the window opens, so a lost reply counts as a plain failure here. */
  const depositByAliPayBusiness = async (order: Order) => {
    const outcome = await locked(order, () => deposit(order, 'AliPayBusiness'));
    if (!outcome) return;
    if (outcome.kind !== 'done') {
      if (isCouponGone(outcome)) coupon.drop();
      else if (!(await isToldNotDue(order, outcome))) page.openDialog(failedDialog(failureText(outcome)));
      return;
    }
    const transactionID = outcome.reply.message.TransactionID;
    if (transactionID) {
      const payment = { order, transactionID, registeredAt: serverTime() };
      await leftWebPayments.keep(payment);
      setWebPayment(payment);
    } else page.openDialog(resultDialog(t('General.reminder'), words('topupFail')));
  };

  /** The student may pay as soon as the payee is shown, so first check that the payment is still due. */
  const byReceipt = (method: 'BankTransfer' | 'FPS' | 'Octopus') => (order: Order) => {
    const open = async (wayBack: Pick<ReceiptPageParams, 'go_back_key' | 'paymentSuccess'>) => {
      const looked = await page.submit(() => findObstacle(order, coupon));
      if (looked?.value === 'couponGone') coupon.drop();
      else if (looked?.value) tellNotDue(looked.value);
      else if (looked) navigate(`AccountDeposit${method}`, { ...receiptParamsOf(order), ...wayBack });
    };
    logTap(order, method);
    if (order.kind === 'premium') open({ go_back_key: pageKey, paymentSuccess: () => finish(order, method) });
    else
      page.openDialog(
        checkedByHandDialog(() => open({ go_back_key: go_back_key ?? pageKey, paymentSuccess })),
      );
  };

  const begin = {
    BankTransfer: byReceipt('BankTransfer'),
    FPS: byReceipt('FPS'),
    Octopus: byReceipt('Octopus'),
    CreditCard(order: Order) {
      logTap(order, 'Credit_Card');
      if (order.amount <= CARD_MINIMUM)
        return page.openDialog(resultDialog(t('General.error'), t('Payment.cardMinimum')));
      setCardOrder(order);
      page.openDialog(amountQuestion('creditcard', order, () => cardModal.current?.openModal()));
    },
    AliPayBusiness(order: Order) {
      logTap(order, 'AliPayBusiness');
      page.openDialog(amountQuestion('alipay', order, () => depositByAliPayBusiness(order)));
    },
    Scholarship: (order: Order) => page.openDialog(settledQuestion(order, () => depositByScholarShip(order))),
  };

  return {
    begin,
    card: {
      ref: cardModal,
      price: cardOrder?.amount,
      callback: () => cardOrder && depositByCreditCard(cardOrder),
    },
    webWindow: webPayment && {
      payment: webPayment,
      hide: () => setWebPayment(undefined),
      onPaid: () => finish(webPayment.order, 'AliPayBusiness'),
      leave,
    },
  };
};
