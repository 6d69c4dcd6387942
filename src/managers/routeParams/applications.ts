import type { ReplyEnvelope } from '@/net/envelope';
import type { CaseRecord, RecommendedTutor } from '@/net/records';
import type { PageKey } from './common';
import type { NewCaseParams, PostedCase } from './createcase';

interface CaseApplicationsParams {
  caseId: number;
  /** Also finds a case that is no longer open. */
  isFullList?: boolean;
  from?: string;
  go_back_key?: PageKey;
  /** Called after the student has deleted the case. */
  onNavigateBack?: () => void;
}

export type ApplicationsRoutes = {
  StudentCaseApplicationsV2: CaseApplicationsParams;
  StudentCaseApplications: CaseApplicationsParams;
  RecomendTutor:
    | { data?: PostedCase; similarTutor?: readonly RecommendedTutor[]; go_back_key?: PageKey }
    | undefined;
  /**
   * `data` is the whole reply of `getStudentCaseList`. The other parameters are handed on to the page for a new case.
   */
  CurrentRequestInvitation: NewCaseParams & {
    data: ReplyEnvelope<CaseRecord[]>;
    TID: number;
    tutorName?: string;
  };
  AdjustTutorSalary: {
    caseDetail: PostedCase;
    TID: number;
    tutorName?: string;
    recommendationMode?: boolean;
  };
  StudentFavouriteTutor: undefined;
  StudentChatRoomCancelHistoryPage: undefined;
  ChatRoomHistory: undefined;
};
