import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { isTutor } from '@/session/role';
import { words } from '../words';
import { type Order, paidForOf } from './order';

/** Calls `then` however the dialog is closed, even by the phone's back button: the opener must learn the outcome. */
export const resultDialog = (title: string, content: string, then?: () => void): AlertsModalOptions => ({
  title,
  content,
  middleWord: t('General.confirm2'),
  cancelable: false,
  cancel: then,
});

export const paidDialog = (amount: number, then: () => void) =>
  resultDialog(words('topupSuc'), words('Added') + amount, then);

/** For a payment that needs no new money. */
export const settledQuestion = ({ kind, fromOwnMoney }: Order, onConfirm: () => void) =>
  question(
    kind === 'premium'
      ? `${words('confirmclass')}?`
      : `${words('confirmuse')}$${fromOwnMoney}${words('lesson')}`,
    onConfirm,
  );

export const settledDialog = ({ fromOwnMoney }: Order, then: () => void) =>
  resultDialog(words('paysuc'), words('used') + fromOwnMoney + words('suc'), then);

export const failedDialog = (reason: string | number, then?: () => void) =>
  resultDialog(t('General.reminder'), `${words('topupFail')}(${reason})`, then);

/**
 * The reply was lost, so the money may have moved. `leave` closes the page, where the student could pay again. For the
 * lessons of an `order`, the history shows only what was paid for them.
 */
export const unknownDialog = (leave: () => void, order?: Order): AlertsModalOptions => {
  // A booking gets its case only by the payment.
  const records = order?.kind === 'usual' ? paidForOf(order.caseDetail) : undefined;
  let wantsHistory = false;
  return {
    title: t('General.reminder'),
    content: t('Kit.paymentUnknown'),
    topWord: t('Payment.seeHistory'),
    topOnPress: () => {
      wantsHistory = true;
    },
    bottomWord: t('General.confirm2'),
    cancelable: false,
    cancel: () => {
      leave();
      if (wantsHistory) navigate('AccountTransactionList', records);
    },
  };
};

export const question = (
  content: string,
  onConfirm: () => void,
  onCancel?: () => void,
): AlertsModalOptions => ({
  title: t('General.reminder'),
  content,
  leftWord: t('General.cancel'),
  leftOnPress: onCancel,
  rightWord: t('General.confirm2'),
  rightOnPress: onConfirm,
});

const ANSWER_EVENTS = {
  creditcard: { yes: 'Credit_Card_Confirm', no: 'Credit_Card_Cancel' },
  alipay: { yes: 'AliPay_Confirm', no: 'AliPayBusiness_Cancel' },
};

export const amountQuestion = (method: keyof typeof ANSWER_EVENTS, order: Order, onConfirm: () => void) => {
  const log = (answer: 'yes' | 'no') =>
    AnalyticsManager.logEvent(
      `C_${order.kind === 'premium' ? 'Student' : 'Tutor'}_DP_${ANSWER_EVENTS[method][answer]}`,
    );
  const verb = isTutor() ? 'topup' : 'topup_student';
  const confirm = () => {
    log('yes');
    onConfirm();
  };
  const content = `${words(method, verb)}$${order.amount}?`;
  return question(content, confirm, () => log('no'));
};

export const checkedByHandDialog = (next: () => void): AlertsModalOptions => ({
  title: t('General.reminder'),
  content: (
    <ButtonsRow size={Sizes.T5} color={Colors.ContentGray}>
      {t('Payment.checkedByHand')}
      <Text style={{ fontWeight: 'bold' }}>{t('Payment.payAtOnce')}</Text>
      {t('Payment.toBeSafe')}
    </ButtonsRow>
  ),
  middleWord: t('General.confirm2'),
  middleOnPress: next,
});
