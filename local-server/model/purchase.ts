import type { Account } from '../seeds/accounts';
import type { CouponUse } from './coupons';
import type { Room, Transaction } from './records';

/** The members of the row that takes a price from the wallet. */
export type Charge = Pick<Transaction, 'Amount' | 'ScholarshipApplied' | 'CouponPrice'>;

/** What a student's deposit is for, at the price that the server itself knows. */
export interface Purchase extends CouponUse {
  price: number;
  /** What comes on top of the price, and takes no discount. */
  extras?: number;
  /** The room that waits for this payment. */
  room?: Room;
  /** Books the charge and hands the thing over. `by` is the student, unless staff approved the payment. */
  complete(charge: Charge, by?: Account): Transaction;
}
