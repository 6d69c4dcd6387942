import type { TransactionPlatform } from '@/net/records';

const SETTLED_AT_ONCE: TransactionPlatform[] = ['CreditCard', 'AliPayBusiness', 'Scholarship'];

/** With every other method, the payment waits until staff have checked its receipt. */
export const isSettledAtOnce = (method: TransactionPlatform): boolean => SETTLED_AT_ONCE.includes(method);
