import type { PageKey, PageParams } from './common';

export type HelpRoutes = {
  FAQMain: PageParams | undefined;
  BeforeLoginCSSupportPage: PageParams | undefined;
  AboutUs: PageParams | undefined;
  StudentQA: PageParams | undefined;
  TutorQA: PageParams | undefined;
  CustomWebPage: PageParams | undefined;
  StudentMatchFlowInstruction: PageParams | undefined;
  TutorFeeInstruction: PageParams | undefined;
  TutorCasePriceTable: PageParams | undefined;
  TutorPlatformInstruction: PageParams | undefined;
  TutorMatchFlowInstruction: PageParams | undefined;
  TutorTeachingInstruction: PageParams | undefined;
  StudentCSSupportPage: PageParams | undefined;
  TutorCSSupportPage: PageParams | undefined;
  TutorShortTermCaseNoticePage:
    | { isShowQuiz?: boolean; callback?: () => void; go_back_key?: PageKey }
    | undefined;
};
