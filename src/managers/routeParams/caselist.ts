import type { ApplicationReply } from '@/net/records';
import type { PageKey } from './common';

/** Lets a tutor apply to several cases in a row, each time with the text of the last application. */
export interface EasyApplyParams {
  easyApplyMode?: boolean;
  allCaseId?: readonly number[];
  currentIdx?: number;
  reply?: ApplicationReply;
  /** Not read by the page, only passed on to the next one. */
  tutorInfo?: unknown;
  /** The page of the first of these cases. */
  go_back_key?: PageKey;
}

export interface CaseInfoParams extends EasyApplyParams {
  ID?: number;
  /** The case, if `ID` is missing. Only then `Status` is read. */
  caseId?: number;
  Status?: number;
  /** The tutor's `ApplicationType`, if the page before knows it. */
  Type?: number;
  time?: number;
  from?: string;
}

export type CaseListRoutes = {
  /** With `isApplyCase` the list is loaded again. */
  CaseList: { isApplyCase?: boolean } | undefined;
  CaseInfo: CaseInfoParams | undefined;
  BindCardAdvantage: undefined;
  GuaranteeRefundDeposit: undefined;
  GuaranteeSafePayment: undefined;
};
