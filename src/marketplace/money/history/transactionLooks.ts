/*
 * Turns a transaction into the texts and colours of its row, once for tutors and once for
 * students. `tutorLook` and `studentLook` look up sign and label by action and a method text by
 * platform in tables of their own, and share the date, the outcome and the colour of the status. A
 * tutor's row has the action as title and the date below it; a student's row has them the other
 * way round. An action or platform without an entry gives an empty text or no sign, not an error.
 */
import { Colors } from '@/config/Colors';
import { type TranslationKey, t } from '@/i18n/Translations';
import {
  type Transaction,
  type TransactionAction,
  type TransactionPlatform,
  TransactionStatus,
} from '@/net/records';
import { inHongKong } from '@/tools/dates';
import { getFormatDollar } from '@/tools/texts';

export interface StatusLook {
  text: string;
  color: string;
}

/** Texts and colours of a row in a history. */
export interface TransactionLook {
  title: string;
  subtitle: string;
  textColor: string;
  status: StatusLook;
  amount: string;
  amountColor: string;
}

/**
 * Partial, as no table covers every action or platform. Each lookup can give undefined and needs a
 * fallback.
 */
type ByAction<Value> = Partial<Record<TransactionAction, Value>>;
type ByPlatform = Partial<Record<TransactionPlatform, TranslationKey>>;

const TEAL = '#00A49E';

/**
 * A missing key gives an empty text, so that the result can be joined to another text without a
 * check.
 */
const textOf = (key?: TranslationKey) => (key ? t(key) : '');

/**
 * Takes milliseconds and counts the day in Hong Kong, whatever the zone of the device. Day and
 * month have no leading zero, as in 5-3-2021.
 */
export const transactionDate = (time: number): string => inHongKong(time).format('D-M-YYYY');

/** Green for a success, orange for a failure. */
export const statusColor = (status: number, otherwise: string = Colors.LightGray): string => {
  // A status that is neither done nor failed, such as a waiting one, gets `otherwise`.
  if (status === TransactionStatus.done) return Colors.Green1;
  return status === TransactionStatus.failed ? Colors.SecondaryOrange : otherwise;
};

/**
 * Anything but waiting and done counts as a failure, so a status unknown here reads as failed and
 * not as pending.
 */
const outcomeOf = ({ Status }: Transaction) => {
  if (Status === TransactionStatus.waiting) return 'pending';
  return Status === TransactionStatus.done ? 'success' : 'fail';
};

/**
 * The sign shown depends on the action alone. An empty sign, as for CE, shows the amount without
 * one, and an entry without a label leaves the title empty.
 */
const TUTOR_ACTIONS: ByAction<{ sign: string; label?: TranslationKey }> = {
  DP: { sign: '+', label: 'Tab4_Tutor.Transaction.despoit' },
  WD: { sign: '-', label: 'Tab4_Tutor.Transaction.withdraw' },
  CM: { sign: '-', label: 'Tab4_Tutor.Transaction.match' },
  RF: { sign: '+', label: 'Tab4_Tutor.Transaction.systemRefund' },
  CRF: { sign: '+' },
  SP: { sign: '-', label: 'Tab4_Tutor.Transaction.systemPenalty' },
  CE: { sign: '', label: 'Tab4_Tutor.Transaction.match_earn' },
  AF: { sign: '-', label: 'Tab4_Tutor.Transaction.adminFee' },
};

const TUTOR_METHODS: ByPlatform = {
  CreditCard: 'Tab4_Tutor.Transaction.creditCard',
  BankTransfer: 'Tab4_Tutor.Transaction.bankTransfer',
  WechatPay: 'Tab4_Tutor.Transaction.wechatPay',
  AliPay: 'Tab4_Tutor.Transaction.aliPay',
  PayMe: 'Tab4_Tutor.Transaction.payMe',
};

/**
 * Example: a done DP of -45.5 by PayMe gets the label of DP with the PayMe text behind it, and
 * +45.50 in `Colors.Green1`. While it waits, the amount and the words are light grey.
 */
export const tutorLook = (transaction: Transaction): TransactionLook => {
  const { Action, Platform, Status, ApplyDate, Amount } = transaction;
  const { sign = '', label } = TUTOR_ACTIONS[Action] ?? {};
  const isSettled = Status === TransactionStatus.done || Status === TransactionStatus.failed;
  // Chosen by the action, not by the outcome: a failed deposit keeps a green amount, and only its
  // tag tells of the failure.
  const settledColor = Action === 'DP' || Action === 'CRF' ? Colors.Green1 : Colors.SecondaryOrange;
  return {
    title: textOf(label) + (Action === 'DP' ? textOf(Platform && TUTOR_METHODS[Platform]) : ''),
    subtitle: transactionDate(ApplyDate),
    textColor: isSettled ? Colors.DarkGray : Colors.LightGray,
    status: { text: t(`Tab4_Tutor.Transaction.${outcomeOf(transaction)}`), color: statusColor(Status) },
    amount: sign + getFormatDollar(Amount),
    amountColor: isSettled ? settledColor : Colors.LightGray,
  };
};

/**
 * A label is required here, unlike in the table for tutors. An action that is absent, such as CRF,
 * shows an empty subtitle and an amount without a sign.
 */
const STUDENT_ACTIONS: ByAction<{ sign: string; label: TranslationKey }> = {
  DP: { sign: '+', label: 'Tab4_Student.AccountTransactionList.dp' },
  CM: { sign: '-', label: 'Tab4_Student.AccountTransactionList.py' },
  WD: { sign: '-', label: 'Tab4_Student.AccountTransactionList.wd' },
  CR: { sign: '-', label: 'Tab4_Student.AccountTransactionList.cr' },
  RF: { sign: '+', label: 'Tab4_Student.AccountTransactionList.rf' },
  SP: { sign: '-', label: 'Tab4_Student.AccountTransactionList.sp' },
};

/**
 * Both kinds of AliPay share one text. A platform that is not listed adds nothing to the label.
 */
const STUDENT_METHODS: ByPlatform = {
  CreditCard: 'Tab4_Student.AccountTransactionList.creditcard',
  BankTransfer: 'Tab4_Student.AccountTransactionList.bank',
  AliPay: 'Tab4_Student.AccountTransactionList.alipay',
  AliPayBusiness: 'Tab4_Student.AccountTransactionList.alipay',
  WechatPay: 'Tab4_Student.AccountTransactionList.wechat',
  PayMe: 'Tab4_Student.AccountTransactionList.payme',
  System: 'Tab4_Student.AccountTransactionList.system',
};

/**
 * The last part of the translation key for each result of `outcomeOf`. The keys for tutors use
 * those results as they are.
 */
const STUDENT_OUTCOMES = { success: 'suc', pending: 'checking', fail: 'fail' } as const;
/**
 * With one of these statuses the amount has the colour of its action, even while it waits; with
 * any other it is light grey.
 */
const COLOURED_STATUSES = [TransactionStatus.waiting, TransactionStatus.done, 2, TransactionStatus.failed];

/**
 * Only DP and CM name the method, and it stands before the label: credit card and top-up give
 * 信用卡增值. The wallet text replaces the label instead of preceding it. A withdrawal by bank transfer
 * shows just its own label.
 */
const studentLabel = ({ Action, Platform }: Transaction): string => {
  const label = textOf(STUDENT_ACTIONS[Action]?.label);
  if (Action !== 'DP' && Action !== 'CM') return label;
  if (Platform === 'TevrinWallet') return t('Tab4_Student.AccountTransactionList.wallet');
  return textOf(Platform && STUDENT_METHODS[Platform]) + label;
};

/**
 * Example: a waiting DP of -45.5 by AliPayBusiness has the date as title, 支付寶增值 below it and
 * +45.50 in `TEAL`, with its tag in `Colors.TagGrey`.
 */
export const studentLook = (transaction: Transaction): TransactionLook => {
  const { Action, Status, ApplyDate, Amount } = transaction;
  const outcome = STUDENT_OUTCOMES[outcomeOf(transaction)];
  const actionColor = Action === 'DP' ? TEAL : Colors.SecondaryOrange;
  return {
    title: transactionDate(ApplyDate),
    subtitle: studentLabel(transaction),
    textColor: Colors.DarkGray,
    status: {
      text: t(`Tab4_Student.AccountTransactionList.${outcome}`),
      color: statusColor(Status, Colors.TagGrey),
    },
    amount: (STUDENT_ACTIONS[Action]?.sign ?? '') + getFormatDollar(Amount),
    amountColor: COLOURED_STATUSES.includes(Status) ? actionColor : Colors.LightGray,
  };
};
