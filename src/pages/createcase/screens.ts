/*
 * Maps route names to functions that return the page component for them. Two components serve two
 * names each: `ConfirmCaseEdit` opens the same page as `CreateCaseV2`, and `ConfirmCaseOld` the
 * same as `ConfirmCase`.
 */
import { ConfirmCase } from './ConfirmCase';
import { ConfirmCaseV2 } from './ConfirmCaseV2';
import { CreateCase } from './CreateCase';
import { CreateCaseV2 } from './CreateCaseV2';
import { PreviousRequestList } from './PreviousRequestList';
import { StudentCreateCaseSuccessPage } from './StudentCreateCaseSuccessPage';

/** Writing, reviewing and posting a case. */
export const createCaseScreens = {
  ConfirmCaseEdit: () => CreateCaseV2,
  CreateCaseV2: () => CreateCaseV2,
  ConfirmCaseV2: () => ConfirmCaseV2,
  CreateCase: () => CreateCase,
  ConfirmCaseOld: () => ConfirmCase,
  ConfirmCase: () => ConfirmCase,
  PreviousRequestList: () => PreviousRequestList,
  CreateCaseSuccess: () => StudentCreateCaseSuccessPage,
};
