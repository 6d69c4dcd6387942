import type { Ref } from 'react';
import type { ChatPartyInfo } from '@/managers/routeParams/chatroom';
import type { RefusingTutor } from '@/marketplace/case/refusalQuota';
import type { MatchCaseRecord } from '@/net/records';

export interface ChatroomHandle {
  /** Leaves the match for the reasons chosen in a list; `text` belongs to the row that takes one. */
  chatroomMore(action: 'cancelCase', value: { data: readonly (string | number)[]; text: string }): void;
}

/** What a host page hands to its chatroom, which fills the page: header, back button and dialogs are the room's. */
export interface ChatroomProps {
  caseId: number;
  tutorId: number;
  studentId: number;
  otherName: string;
  otherInfo?: ChatPartyInfo;
  /** The opener's copy, shown until the room has read its own. */
  caseDetail?: MatchCaseRecord;
  /** Is told the record once, when the room has first read it. */
  updateCaseDetail?: (record: MatchCaseRecord) => void;
  /** The tutor's own preferences, by which a refusal counts or not. */
  selfInfo?: RefusingTutor;
  tutorTotalLessonNum?: number;
  ref?: Ref<ChatroomHandle>;
}
