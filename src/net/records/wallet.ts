import type { Id } from '../envelope';

/** The account that a tutor's earnings go to. */
export interface BankAccount {
  bankName: string;
  accountNo: string;
  fullName: string;
}

/** A deposit ("DP") or withdrawal ("WD") as a page asks for it. Money is whole Hong Kong dollars. */
export interface TransactionRequest {
  action: string;
  /** The payment or payout method. */
  platform: string;
  Amount: number;
  /** The receipt. */
  base64Image?: string;
  /** Stands for the card at the card-payment service. */
  Token?: string;
  ProductID?: string;
  CID?: Id;
  TID?: Id;
  /** The course paid for. */
  Code?: string;
  scholarship?: number | string;
  couponCode?: string | null;
  CaseDetail?: unknown;
  ReferralID?: Id | null;
  BankName?: string;
  /** The account's number. */
  bankID?: string;
  AccountName?: string;
  AccountPhone?: string;
}
