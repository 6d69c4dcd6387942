import type { PageParams } from './common';

export type ApplyRoutes = {
  TutorApplicationDetailPage: PageParams | undefined;
  UpdateTextView: PageParams | undefined;
  EditIntro: PageParams | undefined;
  TutorApplyCaseSuccessRemind: PageParams | undefined;
  TutorApplyCaseSuccess: PageParams | undefined;
  TutorApplyRecommendCaseSuccess: PageParams | undefined;
  AppHistory: PageParams | undefined;
  TutorApplicateHistoryRecordPage: PageParams | undefined;
  SimilarCasePage: PageParams | undefined;
};
