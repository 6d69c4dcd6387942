import type { Ref } from 'react';
import type { ChatPartyInfo } from '@/managers/routeParams/chatroom';
import type { RefusingTutor } from '@/marketplace/case/refusalQuota';
import type { MatchCaseRecord } from '@/net/records';
import type { MoreChoice } from '@/pages/confirmcase/more/ModalChatroomMore';

export interface ChatroomHandle {
  /** Runs an action of the More sheet, such as leaving the match. */
  chatroomMore(choice: MoreChoice): void;
  /** The room's record as it is now. */
  record(): MatchCaseRecord | undefined;
}

/** What a page passes to its chatroom. The room draws header and dialogs; the page handles the phone's back button. */
export interface ChatroomProps {
  caseId: number;
  tutorId: number;
  studentId: number;
  otherName: string;
  otherInfo?: ChatPartyInfo;
  /** True on the route for cases that staff match. The record decides once it has come. */
  isManual?: boolean;
  /** The record as the opener knows it, shown until the room has loaded its own. */
  caseDetail?: MatchCaseRecord;
  /** Called once, with the first record that the room loads. */
  updateCaseDetail?: (record: MatchCaseRecord) => void;
  /** Called when the server says that the room belongs to other people. */
  onNotOwner?: () => void;
  /** Called when the student has read that the case could not be cancelled. */
  onCancelFailed?: () => void;
  /** Decides whether the tutor's refusal counts towards the quota. */
  selfInfo?: RefusingTutor;
  tutorTotalLessonNum?: number;
  /** Called when the tutor has signed a lesson, which raises that number. */
  onSigned?: () => void;
  ref?: Ref<ChatroomHandle>;
}
