/*
 * Types what the help and instruction pages accept when they are opened, and `index.ts` merges it
 * into `PageRoutes`. Where a type includes `undefined`, a page can be opened with no parameters at
 * all, so it must cope with that as well as with missing fields.
 */
import type { PageKey } from './common';

export type HelpRoutes = {
  /** With `name: 'FAQMain'` back returns to the page before, else to the first tab. */
  FAQMain: { name?: string; caseType?: number } | undefined;
  BeforeLoginCSSupportPage: undefined;
  AboutUs: undefined;
  StudentQA: undefined;
  TutorQA: undefined;
  CustomWebPage: { url?: string } | undefined;
  StudentMatchFlowInstruction: undefined;
  TutorFeeInstruction: undefined;
  /**
   * The mode is optional only as a whole: no parameters at all type-check, but an object without
   * `priceMode` does not.
   */
  TutorCasePriceTable: { priceMode: 'local' | 'international' | 'instrumental' | 'language' } | undefined;
  TutorPlatformInstruction: undefined;
  TutorMatchFlowInstruction: undefined;
  TutorTeachingInstruction: undefined;
  StudentCSSupportPage: undefined;
  TutorCSSupportPage: undefined;
  TutorShortTermCaseNoticePage:
    | { isShowQuiz?: boolean; callback?: () => void; go_back_key?: PageKey }
    | undefined;
};
