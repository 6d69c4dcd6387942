import type { PageKey, PageParams } from './common';

/** Without `isShowQuiz` and `isShowChatroomRemind` the rules are only there to be read. */
export interface CourseRulesParams {
  isShowQuiz?: boolean;
  isShowChatroomRemind?: boolean;
  /** The storage key that "don't show again" sets. */
  checkbox_key?: string;
  /** Agreeing leaves the page open. */
  isGoNextAfterConfirm?: boolean;
  /** Called once the tutor has agreed, or has passed the quiz. */
  callback?: () => void;
  /** The section to open at, from 0. */
  defaultTag?: number;
  /** The header's arrow closes this page too. */
  go_back_key?: PageKey | null;
}

export type ApplyRoutes = {
  TutorApplicationDetailPage: PageParams | undefined;
  UpdateTextView: PageParams | undefined;
  EditIntro: PageParams | undefined;
  TutorApplyCaseSuccessRemind: PageParams | undefined;
  TutorApplyCaseSuccess: PageParams | undefined;
  TutorApplyRecommendCaseSuccess: PageParams | undefined;
  AppHistory: undefined;
  TutorCourseTermsConditionPage: CourseRulesParams | undefined;
  TutorApplicateHistoryRecordPage: PageParams | undefined;
  SimilarCasePage: PageParams | undefined;
};
