import type { TranslationKey } from '@/i18n/Translations';
import type { ReceiptPlatform } from '@/net/records';

export interface ReceiptMethod {
  title: TranslationKey;
  /** In the names of the screen, the picker's event and the failure's; `successEvent` where that one differs. */
  event: string;
  successEvent?: string;
  funnelStep: string;
  /** How analytics name the purchase, unless by its platform. */
  purchase?: string;
  /** A tutor's admin fee is added. */
  takesFee?: boolean;
  /** The amount has the tutor's label on both sides. */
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
