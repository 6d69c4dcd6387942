export { AccountSettingPage } from './AccountSettingPage';
export { AccountWithdrawalPage } from './AccountWithdrawalPage';
export { CreditCardPage } from './CreditCardPage';
export { Discountcode } from './Discountcode';
export { ModalExam } from './ModalExam';
export { SecondarySchoolSearchView } from './SecondarySchoolSearchView';
export { TimeTable } from './TimeTable';
export { Transaction } from './Transaction';
