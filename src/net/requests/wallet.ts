/*
 * Turns the app's wallet actions into requests to the server's `wallet/` services, renaming the
 * caller's fields to those that the services take. The caller's id and user type are read through
 * `ownId()` and `userType()` when a method is called, not when the module loads, so the object can
 * be shared as a constant. Recording a transaction first splits on its action: deposits and
 * withdrawals have their own builders, and the two recording methods wrap the result differently.
 * Nothing is kept between calls, so a list is paged by passing the time limit in again.
 */
import { toWholeNumber } from '@/tools/texts';
import { type Id, request, type UniqueID } from '../envelope';
import type {
  AccountBalance,
  BankAccount,
  CreditCardDetail,
  SalaryRecord,
  StudentTransactionHistoryEntry,
  TevrinCoinInfo,
  TevrinCoinReward,
  TransactionHistoryEntry,
  TransactionRequest,
} from '../records';
import { ownId, userType } from './caller';
import { pick } from './pick';

/**
 * To go further back, pass the time of the oldest record received so far as the next `ApplyDate`.
 */
interface HistoryPage {
  /** Only records older than this time are sent. */
  ApplyDate?: number;
  /** How many records are sent. */
  Size?: number;
}

/**
 * Only the exact action 'DP' counts as a deposit. Any other value is built as a withdrawal.
 */
const isDeposit = (r: TransactionRequest) => r.action === 'DP';

/**
 * The order of the spreads matters: `paidFor` can add fields or replace the empty `bankID`, but
 * the bank and account names after it stay empty, and the picked amount, token and product come
 * last.
 */
const deposit = (r: TransactionRequest, paidFor: Partial<TransactionRequest> = {}) => ({
  Action: r.action,
  Platform: r.platform,
  Photo: r.base64Image,
  bankID: '',
  ...paidFor,
  BankName: '',
  AccountName: '',
  ...pick(r, 'Amount', 'Token', 'ProductID'),
});

/**
 * Takes the receiving account from the request and sends an empty photo, even if the request
 * carries an image.
 */
const withdrawal = (r: TransactionRequest) => ({
  Action: r.action,
  Platform: r.platform,
  Photo: '',
  ...pick(r, 'BankName', 'bankID', 'AccountName', 'AccountPhone', 'Amount'),
});

/**
 * Used only by `addTransactionRecord`, for deposits and withdrawals alike.
 */
const discounts = (r: TransactionRequest) => ({
  Scholarship: toWholeNumber(r.scholarship),
  CouponCode: r.couponCode,
});

/** Balance and records, deposits and withdrawals, cards, scholarships, check-in rewards and the server's clock. */
export const walletRequests = {
  // Because of `||`, a start time of 0 is sent as null, just like a missing one.
  getAccountBalance: (options: { CMStartTime?: number } = {}) =>
    request<AccountBalance[]>('wallet/getAccountBalance', {
      ID: ownId(),
      CMStartTime: options.CMStartTime || null,
    }),
  getTransactionHistory: (r: HistoryPage) =>
    request<TransactionHistoryEntry[]>('wallet/getTransactionHistory', {
      ID: ownId(),
      ApplyDate: r.ApplyDate,
      Size: r.Size,
    }),
  getTutorSalaryHistory: (r: HistoryPage) =>
    request('wallet/getTutorSalaryHistory', { ID: ownId(), ApplyDate: r.ApplyDate, Size: r.Size }),
  // Pages by `CreateDate`, where the other histories use `ApplyDate`.
  getBankAccountSalaryRecord: (r: { Size?: number; CreateDate?: number } = {}) =>
    request<SalaryRecord[]>('wallet/getBankAccountSalaryRecord', {
      ID: ownId(),
      UserType: userType(),
      Size: r.Size,
      CreateDate: r.CreateDate,
    }),
  getScholarshipStudentHistory: (r: HistoryPage = {}) =>
    request('wallet/getScholarshipStudentHistory', {
      ID: ownId(),
      UserType: userType(),
      Size: r.Size,
      ApplyDate: r.ApplyDate,
    }),
  getStudentTransactionHistory: (r: HistoryPage & { CID?: Id; TID?: Id; TransactionType?: string } = {}) =>
    request<StudentTransactionHistoryEntry[]>('wallet/getStudentTransactionHistory', {
      ID: ownId(),
      UserType: userType(),
      Size: r.Size,
      ApplyDate: r.ApplyDate,
      CID: r.CID,
      TID: r.TID,
      TransactionType: r.TransactionType,
    }),
  getServerTime: () => request<{ serverTime: number }>('wallet/getServerTime', { ID: ownId() }),

  /** The new record's id is `reply.message.TransactionID`. */
  addTransactionRecord: (r: TransactionRequest) =>
    request(userType() === 'TUTOR' ? 'wallet/addTransaction' : 'wallet/addStudentTransaction', {
      ID: ownId(),
      Detail: isDeposit(r)
        ? {
            ...deposit(r, pick(r, 'CID', 'TID', 'Code')),
            ...discounts(r),
            CaseDetail: r.CaseDetail,
            ReferralID: r.ReferralID,
          }
        : { ...withdrawal(r), ...discounts(r) },
    }),
  // Sends less than `addTransactionRecord`: a deposit has no `CID`, `TID` or `Code` from
  // `paidFor`, and neither kind carries a scholarship or coupon. The record travels under
  // `TransactionStudent` instead of `Detail`.
  addTransactionRecordStudent: (r: TransactionRequest) =>
    request('wallet/addTransactionStudent', {
      ID: ownId(),
      TransactionStudent: isDeposit(r) ? { ...deposit(r), CaseDetail: r.CaseDetail } : withdrawal(r),
    }),
  checkInstantTransaction: (r: { transactionID: Id; CaseDetail?: unknown; uniqueID?: UniqueID }) =>
    request('wallet/checkInstantPayment', {
      ID: ownId(),
      UserType: userType(),
      TransactionID: r.transactionID,
      CaseDetail: r.CaseDetail,
      UniqueID: r.uniqueID,
    }),
  continueTuition: (r: { CID: Id; TID: Id; NumOfClass: number }) =>
    request('wallet/continueTuition', { ID: ownId(), CID: r.CID, TID: r.TID, NumOfClass: r.NumOfClass }),

  getCreditCardDetail: () => request<CreditCardDetail[]>('wallet/getCreditCardDetail', { ID: ownId() }),
  /** `Token` is the card-payment service's token for the card. */
  bindCreditCard: (r: { Token: string }) => request('wallet/bindCreditCard', { ID: ownId(), Token: r.Token }),
  unbindCreditCard: () => request('wallet/unbindCreditCard', { ID: ownId() }),
  getBankAccountStatus: () =>
    request<{ BankAccount?: BankAccount }[]>('wallet/getBankAccount', { ID: ownId() }),
  updateBankAccountStatus: (account: BankAccount) =>
    request('wallet/updateBankAccount', { ID: ownId(), BankAccount: account }),

  // The scholarship may be a number or typed text. Going through a string lets one parser take
  // both, and it keeps fractions: '12.5' gives 12.5. Parsing stops at the first character that
  // doesn't fit, so '1,000' gives 1, and an empty text gives NaN.
  redeemScholarship: (r: { CID: Id; msgID: Id; scholarship: number | string; TID: Id; transaction?: Id }) =>
    request('wallet/redeemScholarship', {
      ID: ownId(),
      CID: r.CID,
      MsgID: r.msgID,
      Scholarship: Number.parseFloat(String(r.scholarship)),
      TID: r.TID,
      Transaction: r.transaction,
    }),
  redeemManyScholarship: () => request('wallet/redeemManyScholarship', { ID: ownId() }),

  dailyCheckin: (r: { uniqueID?: UniqueID }) =>
    request('wallet/dailyCheckin', { ID: ownId(), UserType: userType(), UniqueID: r.uniqueID }),
  // The record is nested in `Detail`, which is sent as an object even when there is no record.
  rewardConversion: (r: { NewConversionRecord?: { RewardID?: Id }; uniqueID?: UniqueID }) =>
    request('wallet/rewardConversion', {
      ID: ownId(),
      UserType: userType(),
      Detail: { NewConversionRecord: r.NewConversionRecord },
      UniqueID: r.uniqueID,
    }),
  getTevrinCoinInfo: (r: { uniqueID?: UniqueID }) =>
    request<TevrinCoinInfo>('wallet/getTevrinCoinInfo', { ID: ownId(), UniqueID: r.uniqueID }),
  // The one request here without the caller's `ID`; the user type is sent instead.
  getValidTevrinCoinReward: (r: { uniqueID?: UniqueID }) =>
    request<TevrinCoinReward[]>('wallet/getValidTevrinCoinReward', {
      UniqueID: r.uniqueID,
      UserType: userType(),
    }),
};
