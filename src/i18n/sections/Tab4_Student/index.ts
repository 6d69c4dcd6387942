export { AccountTransactionList } from './AccountTransactionList';
export { StudentCouponPage } from './StudentCouponPage';
export { StudentWithdrawPage } from './StudentWithdrawPage';
