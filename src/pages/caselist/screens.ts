import { CaseListPage } from './CaseListPage';
import { BindCardAdvantage, GuaranteeRefundDeposit, GuaranteeSafePayment } from './info/InfoPages';
import { TutorCaseInfo } from './TutorCaseInfo';

/** The open cases, one case, and what the platform guarantees a tutor. */
export const caseListScreens = {
  CaseList: () => CaseListPage,
  CaseInfo: () => TutorCaseInfo,
  BindCardAdvantage: () => BindCardAdvantage,
  GuaranteeRefundDeposit: () => GuaranteeRefundDeposit,
  GuaranteeSafePayment: () => GuaranteeSafePayment,
};
