import type { ApplicationReply, AppliedCase, SelfIntroEntry } from '@/net/records';
import type { PageKey, PageParams } from './common';

interface EditorParams {
  /** Called once the page is left by saving or by the header's arrow. */
  closeAction?: () => void;
}

export interface ApplicationDetailParams {
  ID: number;
  /** The tutor's `ApplicationType`, as the opener knows it. */
  Type?: number;
  isLocked?: boolean;
  /** The opener's row. */
  Detail?: Partial<Pick<AppliedCase, 'isFixedPrice' | 'CreateTime' | 'confirmedNum' | 'chargedNum'>>;
  from?: string;
  go_back_key?: PageKey;
  time?: number;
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
  AppHistory: PageParams | undefined;
  TutorApplicateHistoryRecordPage: { name?: string } | undefined;
  SimilarCasePage: { location?: readonly string[]; reply: ApplicationReply };
};
