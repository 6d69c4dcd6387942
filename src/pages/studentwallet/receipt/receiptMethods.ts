import type { TranslationKey } from '@/i18n/Translations';
import type { ReceiptPlatform } from '@/net/records';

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
}

export const receiptMethods: Record<ReceiptPlatform, ReceiptMethod> = {
  BankTransfer: {
    title: 'Tab4_Tutor.AccountDepositPayment.bankTransfer',
    event: 'Bank',
    funnelStep: '2c',
    purchase: 'Bank Transfer',
    takesFee: true,
  },
  FPS: { title: 'Tab4_Tutor.TutorAccountDeposit.fps', event: 'FPS', funnelStep: '2f', takesFee: true },
  WechatPay: {
    title: 'Tab4_Tutor.TutorAccountDeposit.wechat',
    event: 'WechatPay',
    successEvent: 'Wechat',
    funnelStep: '2d',
    takesFee: true,
  },
  PayMe: { title: 'Payment.payMe', event: 'PayMe', funnelStep: '2d', isTopUpOnly: true },
  AliPay: {
    title: 'Tab4_Tutor.TutorAccountDeposit.aliPay',
    event: 'AliPay',
    funnelStep: '2e',
    isTopUpOnly: true,
  },
  Octopus: { title: 'Tab3_Student.AccountDepositRemain.octopus', event: 'Octopus', funnelStep: '2g' },
};
