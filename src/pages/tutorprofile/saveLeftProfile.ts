import { saveLeftEdit } from '@/components/page/useKeptEdit';
import { educationTab } from './education/ViewTutorEditProfileEducation';
import { accountTexts, personalTab } from './personal/ViewTutorEditProfilePersonal';
import { salaryTab } from './salary/ViewTutorEditProfileSalary';
import { tuitionTab } from './tuition/ViewTutorEditProfilePosition';

/** Saves what the tutor changed in the profile's editor before the phone closed the app without a line. */
export const saveLeftProfile = async (): Promise<void> => {
  for (const tab of [personalTab, educationTab, tuitionTab, salaryTab]) await saveLeftEdit(tab);
  await saveLeftEdit(accountTexts);
};
