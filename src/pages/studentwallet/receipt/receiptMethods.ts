import type { TranslationKey } from '@/i18n/Translations';
import type { ReceiptPlatform } from '@/net/records';

/** Where an upload ends: at the page that opened the payment, one or two pages back, or at the tutor's account. */
export type Ending = 'opener' | 'back' | 'twoBack' | 'account';

export interface ReceiptMethod {
  title: TranslationKey;
  /** Part of the names of the screen and its events. The event of a success uses `successEvent`, if there is one. */
  event: string;
  successEvent?: string;
  funnelStep: string;
  /** The purchase's name in the analytics; by default, the platform's. */
  purchase?: string;
  /** True when tutors pay an admin fee on top. */
  takesFee?: boolean;
  /** True when students see the same label for the amount as tutors. */
  isTopUpOnly?: boolean;
  endsAt: { tutor: Ending; student: Ending };
}

export const receiptMethods: Record<ReceiptPlatform, ReceiptMethod> = {
  BankTransfer: {
    title: 'Tab4_Tutor.AccountDepositPayment.bankTransfer',
    event: 'Bank',
    funnelStep: '2c',
    purchase: 'Bank Transfer',
    takesFee: true,
    endsAt: { tutor: 'opener', student: 'opener' },
  },
  FPS: {
    title: 'Tab4_Tutor.TutorAccountDeposit.fps',
    event: 'FPS',
    funnelStep: '2f',
    takesFee: true,
    endsAt: { tutor: 'account', student: 'opener' },
  },
  WechatPay: {
    title: 'Tab4_Tutor.TutorAccountDeposit.wechat',
    event: 'WechatPay',
    successEvent: 'Wechat',
    funnelStep: '2d',
    takesFee: true,
    endsAt: { tutor: 'opener', student: 'opener' },
  },
  PayMe: {
    title: 'Payment.payMe',
    event: 'PayMe',
    funnelStep: '2d',
    isTopUpOnly: true,
    endsAt: { tutor: 'back', student: 'twoBack' },
  },
  AliPay: {
    title: 'Tab4_Tutor.TutorAccountDeposit.aliPay',
    event: 'AliPay',
    funnelStep: '2e',
    isTopUpOnly: true,
    endsAt: { tutor: 'back', student: 'back' },
  },
  Octopus: {
    title: 'Tab3_Student.AccountDepositRemain.octopus',
    event: 'Octopus',
    funnelStep: '2g',
    endsAt: { tutor: 'back', student: 'opener' },
  },
};
