import type { Ref } from 'react';
import type { ChatPartyInfo } from '@/managers/routeParams/chatroom';
import type { RefusingTutor } from '@/marketplace/case/refusalQuota';
import type { MatchCaseRecord } from '@/net/records';
import type { MoreChoice } from '@/pages/confirmcase/more/ModalChatroomMore';

export interface ChatroomHandle {
  /** Does what a row of the More sheet does, such as leaving the match. */
  chatroomMore(choice: MoreChoice): void;
}

/** What a host page hands to its chatroom, which fills the page: header and dialogs are the room's, the phone's back button the host's. */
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
  /** The server says that the room belongs to other people. */
  onNotOwner?: () => void;
  /** The student has read that the case could not be cancelled. */
  onCancelFailed?: () => void;
  /** The tutor's own preferences, by which a refusal counts or not. */
  selfInfo?: RefusingTutor;
  tutorTotalLessonNum?: number;
  ref?: Ref<ChatroomHandle>;
}
