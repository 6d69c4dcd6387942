/*
 * Leads a payment from the tap on a method, through questions, card form or web window, to a
 * dialog that reports the outcome. The page calls an entry of `begin` with an order. Card and web
 * payments then wait in state for their form or window, while receipt methods move on to another
 * page. Payments sent from here run through `locked`, and a success ends in `finish`, which tells
 * the opener before it leaves the page. A lost reply is kept apart from a refusal, because the
 * money may have moved.
 */
import { useRef, useState } from 'react';
import type { ModalHandle } from '@/components/layers/useModalHandle';
import type { PageHandle } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import type { ReceiptPageParams } from '@/managers/routeParams/studentwallet';
import { usePageKey, useParams } from '@/managers/useParams';
import { type Failure, failureText } from '@/net/failureText';
import type { TransactionPlatform } from '@/net/records';
import { done, isReplyLost } from '@/net/results';
import { createCardToken } from '@/platform/cards';
import { serverTime } from '@/platform/clock';
import { whileSameUser } from '@/session/whileSameUser';
import { leavePage } from '../../leavePage';
import { words } from '../words';
import { leftWebPayments } from './leftWebPayments';
import { bookingOf, type Order, receiptParamsOf, type WebPayment } from './order';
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
import { deposit, isStillDue, payOnce } from './payOnce';

/** The card service accepts only amounts above this. */
const CARD_MINIMUM = 4;

/**
 * A premium order's event gets a 3, so a tap on FPS logs C_Student_DP3_FPS instead of
 * C_Student_DP_FPS.
 */
const logTap = ({ kind }: Order, name: string) =>
  AnalyticsManager.logEvent(`C_Student_DP${kind === 'premium' ? '3' : ''}_${name}`);

const logPurchase = ({ amount }: Order, platform: TransactionPlatform) =>
  AnalyticsManager.logPurchase(amount, 'HKD', { param: `${platform} Deposit` });

/** All ways to pay, from the tap on a method to the outcome. Each keeps the order with which it began. */
export const usePayment = (page: PageHandle) => {
  const { go_back_key, paymentSuccess } = useParams<'StudentAccountDepositPage'>();
  const pageKey = usePageKey();
  const cardModal = useRef<ModalHandle>(null);
  const [cardOrder, setCardOrder] = useState<Order>();
  const [webPayment, setWebPayment] = useState<{ order: Order; payment: WebPayment }>();

  const leave = () => leavePage(pageKey);
  // The opener is told first, with a charge of 0 for AliPayBusiness and the order's charge
  // otherwise. The key of an earlier page is passed on only for a usual order that wasn't paid
  // from the wallet.
  const finish = ({ kind, charge }: Order, method: TransactionPlatform) => {
    paymentSuccess?.(method, method === 'AliPayBusiness' ? 0 : charge);
    leavePage(pageKey, kind === 'usual' && method !== 'Scholarship' ? go_back_key : undefined);
  };
  /** Sends one payment at a time. Meanwhile, the student can't leave the page. */
  const locked = async <Value>(pay: () => Promise<Value>): Promise<Value | undefined> =>
    (await page.submit(async () => done(await pay()), { pays: true }))?.value;
  /** If the payment was never sent, the page stays open. */
  const showFailure = (order: Order, failure: Failure, title: string, refusal: string) => {
    // A refusal is a clear answer, yet its dialog still closes the page, as does the one for a
    // lost reply.
    if (failure.kind === 'refused') return page.openDialog(resultDialog(title, refusal, leave));
    page.openDialog(isReplyLost(failure) ? unknownDialog(leave, order) : failedDialog(failureText(failure)));
  };

  const depositByScholarShip = async (order: Order) => {
    if (order.kind === 'premium') logTap(order, 'Balance');
    const outcome = await locked(() => payOnce(order, 'Scholarship'));
    if (!outcome) return;
    if (outcome.kind !== 'done') return showFailure(order, outcome, t('General.error'), failureText(outcome));
    logPurchase(order, 'Scholarship');
    page.openDialog(settledDialog(order, () => finish(order, 'Scholarship')));
  };

  const depositByCreditCard = async (order: Order) => {
    if (order.kind === 'premium') logTap(order, 'CreditCard_Confirm');
    // The token is requested before the lock is taken but awaited inside it, so the page stays
    // locked from there until the payment has its outcome.
    const card = whileSameUser(createCardToken());
    const outcome = await locked(async () => {
      const { token, error } = await card;
      // Without a token no payment is sent. The extra kind keeps a card error apart from the
      // failures of a payment, which need other dialogs.
      return token ? payOnce(order, 'CreditCard', token.id) : { kind: 'badCard' as const, error };
    });
    if (!outcome) return;
    if (outcome.kind === 'badCard') return page.openDialog(failedDialog(outcome.error, leave));
    if (outcome.kind !== 'done')
      return showFailure(order, outcome, t('General.reminder'), words('topupFail'));
    logPurchase(order, 'CreditCard');
    page.openDialog(paidDialog(order.amount, () => finish(order, 'CreditCard')));
  };

  /** No money moves before the window opens, so a lost reply counts as a plain failure here. */
  const depositByAliPayBusiness = async (order: Order) => {
    const outcome = await locked(() => deposit(order, 'AliPayBusiness'));
    if (!outcome) return;
    if (outcome.kind !== 'done') return page.openDialog(failedDialog(failureText(outcome)));
    // Without this id the payment can't be checked later, so no window opens. The page stays open
    // after the dialog.
    const transactionID = outcome.reply.message.TransactionID;
    if (!transactionID) return page.openDialog(resultDialog(t('General.reminder'), words('topupFail')));
    // The clock is read after the reply, so the server's own date may be slightly earlier.
    // `traceOfWebPayment` allows a minute for that.
    const payment = {
      transactionID,
      amount: order.amount,
      CaseDetail: bookingOf(order),
      registeredAt: serverTime(),
    };
    // Not awaited: between the lock and the window, a notification could open another page above the payment.
    leftWebPayments.keep(payment);
    // This makes `webWindow` defined. The order is stored with its payment, so that `onPaid`
    // finishes the one that was paid.
    setWebPayment({ order, payment });
  };

  // Takes the method first and returns the handler for an order. A premium order opens the receipt
  // page at once. A usual one first shows the dialog about the check by hand, then looks whether
  // the payment is still due.
  const byReceipt = (method: 'BankTransfer' | 'FPS' | 'Octopus') => (order: Order) => {
    const open = (wayBack: Pick<ReceiptPageParams, 'go_back_key' | 'paymentSuccess'>) =>
      navigate(`AccountDeposit${method}`, { ...receiptParamsOf(order), ...wayBack });
    /** The student may pay as soon as the payee is shown, and nobody takes a transfer back. */
    const openIfDue = async () => {
      // A failed look, a course or an empty list of rooms counts as due. If one of two rooms no
      // longer awaits payment, the receipt page stays closed.
      const looked = await page.submit(async () => done(await isStillDue(order)));
      if (looked?.value) open({ go_back_key: go_back_key ?? pageKey, paymentSuccess });
      else if (looked) page.openDialog(resultDialog(t('General.reminder'), t('Payment.notDue'), leave));
    };
    logTap(order, method);
    // A premium order comes back to this page and ends in `finish`. A usual one hands the opener's
    // own callback to the receipt page, so `finish` isn't called for it.
    if (order.kind === 'premium') open({ go_back_key: pageKey, paymentSuccess: () => finish(order, method) });
    else page.openDialog(checkedByHandDialog(openIfDue));
  };

  const begin = {
    BankTransfer: byReceipt('BankTransfer'),
    FPS: byReceipt('FPS'),
    Octopus: byReceipt('Octopus'),
    CreditCard(order: Order) {
      logTap(order, 'Credit_Card');
      // An amount of 4 is turned away here and 5 goes on, before any order is stored for the card
      // form.
      if (order.amount <= CARD_MINIMUM)
        return page.openDialog(resultDialog(t('General.error'), t('Payment.cardMinimum')));
      // Must be set before the form opens, because the form's price and callback read the order
      // from this state.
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
      // Does nothing until an order has been chosen for the card.
      callback: () => cardOrder && depositByCreditCard(cardOrder),
    },
    webWindow: webPayment && {
      payment: webPayment.payment,
      hide: () => setWebPayment(undefined),
      onPaid: () => finish(webPayment.order, 'AliPayBusiness'),
      leave,
    },
  };
};
