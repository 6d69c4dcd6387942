import type { TransactionPlatform } from '@/net/records';

const SETTLED_AT_ONCE: TransactionPlatform[] = ['CreditCard', 'AliPayBusiness', 'Scholarship'];

/** Every other method leaves a receipt that waits for staff. */
export const isSettledAtOnce = (method: TransactionPlatform): boolean => SETTLED_AT_ONCE.includes(method);
