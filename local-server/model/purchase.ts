import type { Account } from '../seeds/accounts';
import type { CouponUse } from './coupons';
import type { Room, Transaction } from './records';

/** The amounts of the transaction that takes the price from the wallet. */
export type Charge = Pick<Transaction, 'Amount' | 'ScholarshipApplied' | 'CouponPrice'>;

/** What a student pays for, with the price that the server calculates itself. */
export interface Purchase extends CouponUse {
  price: number;
  /** Added to the price. Discounts don't apply to it. */
  extras?: number;
  /** The chatroom that waits for this payment. */
  room?: Room;
  /** Books the payment and delivers what was bought. `by` is the student, unless staff approved the payment. */
  complete(charge: Charge, by?: Account): Transaction;
}
