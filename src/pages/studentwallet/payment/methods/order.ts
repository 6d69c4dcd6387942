import { ServerConfig } from '@/config/ServerConfig';
import { CaseType } from '@/data/caseKinds';
import type { ReceiptPageParams } from '@/managers/routeParams/studentwallet';
import type { Id } from '@/net/envelope';
import type { TransactionPlatform, TransactionRequest } from '@/net/records';
import { AppStatusManager } from '@/session/AppStatusManager';
import { encryptDES } from '@/tools/ciphers';
import type { Discount } from '../amounts';

/** A payment as the student saw it when choosing a method. Data that loads later doesn't change it. */
export interface Order {
  kind: 'usual' | 'premium';
  caseDetail: NonNullable<ReceiptPageParams['caseDetail']>;
  amount: number;
  /** What wallet and scholarship pay together when no new money is needed. */
  fromOwnMoney: number;
  discount: Discount;
  /** Passed to the opener's `paymentSuccess`. */
  charge?: number;
}

/** A deposit that the server has registered, and that the student now pays on the web. */
export interface WebPayment {
  transactionID: Id;
  amount: number;
  /** The booking with a premium tutor for which it pays. */
  CaseDetail?: Order['caseDetail'];
  /** By the server's clock. */
  registeredAt: number;
}

export const bookingOf = ({ kind, caseDetail }: Order) => (kind === 'premium' ? caseDetail : undefined);

/** The ids of the case or course that a deposit pays for. */
export const paidForOf = ({ ID, TID, Code }: Order['caseDetail']) => ({
  CID: ID ?? undefined,
  TID: TID ?? undefined,
  Code,
});

export const depositOf = (
  order: Order,
  platform: TransactionPlatform,
  Token?: string,
): TransactionRequest => ({
  action: 'DP',
  platform,
  Token,
  ...paidForOf(order.caseDetail),
  Amount: order.amount,
  scholarship: order.discount.scholarship,
  couponCode: order.discount.couponCode,
  ReferralID: order.discount.referralID,
  CaseDetail: bookingOf(order),
});

export const receiptParamsOf = ({ kind, caseDetail, amount, discount }: Order): ReceiptPageParams => ({
  price: amount,
  caseDetail,
  caseType: kind === 'premium' ? CaseType.premiumTutor : undefined,
  selectedScholarship: discount.scholarship,
  couponCode: discount.couponCode,
  referralID: discount.referralID,
});

/** The payment page expects plain Base64, without percent-encoding. */
export const webPaymentAddress = ({ transactionID, amount }: WebPayment): string => {
  const content = `reference=S${AppStatusManager.getId()}-${transactionID}&amount=${amount}`;
  return `${ServerConfig.ALIPAY_REDIRECT_URL}?content=${encryptDES(content, ServerConfig.WS_ENCRYPTION_KEY)}`;
};
