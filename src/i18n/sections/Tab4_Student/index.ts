export { AccountTransactionList } from './AccountTransactionList';
export { StudentAccountSummaryPage } from './StudentAccountSummaryPage';
export { StudentCouponPage } from './StudentCouponPage';
export { StudentProfileView } from './StudentProfileView';
export { StudentQA } from './StudentQA';
export { StudentSettingDetailPage } from './StudentSettingDetailPage';
export { StudentSettingPage } from './StudentSettingPage';
export { StudentWithdrawPage } from './StudentWithdrawPage';
