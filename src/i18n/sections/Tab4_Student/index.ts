export { AccountTransactionList } from './AccountTransactionList';
export { StudentWithdrawPage } from './StudentWithdrawPage';
