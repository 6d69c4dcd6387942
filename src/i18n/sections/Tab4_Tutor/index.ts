export { AccountSettingPage } from './AccountSettingPage';
export { Discountcode } from './Discountcode';
export { ModalExam } from './ModalExam';
export { SecondarySchoolSearchView } from './SecondarySchoolSearchView';
export { TimeTable } from './TimeTable';
