import { ConfirmCase } from './ConfirmCase';
import { ConfirmCaseV2 } from './ConfirmCaseV2';
import { CreateCase } from './CreateCase';
import { CreateCaseV2 } from './CreateCaseV2';
import { PreviousRequestList } from './PreviousRequestList';
import { StudentCreateCaseSuccessPage } from './StudentCreateCaseSuccessPage';

/** Writing, reviewing and posting a case, by the name of the screen. */
export const createCaseScreens = {
  CreateCaseV2: () => CreateCaseV2,
  ConfirmCaseV2: () => ConfirmCaseV2,
  CreateCase: () => CreateCase,
  ConfirmCase: () => ConfirmCase,
  PreviousRequestList: () => PreviousRequestList,
  StudentCreateCaseSuccessPage: () => StudentCreateCaseSuccessPage,
};
