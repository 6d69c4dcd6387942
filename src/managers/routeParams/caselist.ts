import type { ApplicationReply } from '@/net/records';
import type { PageKey } from './common';

/** Lets a tutor apply to several cases in a row, each time with the text of the last application. */
export interface EasyApplyParams {
  easyApplyMode?: boolean;
  allCaseId?: readonly number[];
  currentIdx?: number;
  reply?: ApplicationReply;
  /** Only handed on. */
  tutorInfo?: unknown;
  /** In a row of cases: its first case page. */
  go_back_key?: PageKey;
}

export interface CaseInfoParams extends EasyApplyParams {
  ID?: number;
  /** Names the case when `ID` doesn't; only then `Status` counts. */
  caseId?: number;
  Status?: number;
  /** The tutor's `ApplicationType`, where the opener knows it. */
  Type?: number;
  time?: number;
  from?: string;
}

export type CaseListRoutes = {
  /** `isApplyCase` loads the list again. */
  CaseList: { isApplyCase?: boolean } | undefined;
  CaseInfo: CaseInfoParams | undefined;
  BindCardAdvantage: undefined;
  GuaranteeRefundDeposit: undefined;
  GuaranteeSafePayment: undefined;
};
