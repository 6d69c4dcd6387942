import type { ApplicationReply, AppliedCase, SelfIntroEntry } from '@/net/records';
import type { PageKey } from './common';

interface EditorParams {
  /** The case for which the text is written, if any. */
  CID?: number;
  /** Called when the tutor leaves the page by saving or by the header's arrow. */
  closeAction?: () => void;
}

export interface ApplicationDetailParams {
  ID: number;
  /** The tutor's `ApplicationType`, as the page before knows it. */
  Type?: number;
  isLocked?: boolean;
  /** What the list that opened the page knows of the case. */
  Detail?: Partial<Pick<AppliedCase, 'isFixedPrice' | 'CreateTime' | 'confirmedNum' | 'chargedNum'>>;
  from?: string;
  go_back_key?: PageKey;
  time?: number;
}

/** Without `isShowQuiz` and `isShowChatroomRemind` the page only shows the rules, and asks for no agreement. */
export interface CourseRulesParams {
  isShowQuiz?: boolean;
  isShowChatroomRemind?: boolean;
  /** The storage key that "don't show again" sets. */
  checkbox_key?: string;
  /** The page stays open when the tutor agrees. */
  isGoNextAfterConfirm?: boolean;
  /** Called once the tutor has agreed, or has passed the quiz. */
  callback?: () => void;
  /** The section to open at, from 0. */
  defaultTag?: number;
  /** The page that the header's arrow closes along with this one. */
  go_back_key?: PageKey | null;
}

export type ApplyRoutes = {
  TutorApplicationDetailPage: ApplicationDetailParams;
  UpdateTextView: EditorParams & {
    title: string;
    value?: string;
    /** Shows the bar that offers the `template`. */
    bottomBtn?: boolean;
    template?: string;
    updateText?: (text: string) => void;
  };
  EditIntro: EditorParams & {
    selfIntro: SelfIntroEntry;
    /** "experience" or "request"; anything else edits the introduction. */
    type?: string;
    updateIntro?: (entry: SelfIntroEntry) => void;
  };
  TutorApplyCaseSuccessRemind: { missingBalance?: number } | undefined;
  TutorApplyCaseSuccess: undefined;
  TutorApplyRecommendCaseSuccess: { go_back_key?: PageKey; isSimpleApplyCase?: boolean } | undefined;
  AppHistory: undefined;
  TutorCourseTermsConditionPage: CourseRulesParams | undefined;
  TutorApplicateHistoryRecordPage: { name?: string } | undefined;
  SimilarCasePage: { location?: readonly string[]; reply: ApplicationReply };
};
