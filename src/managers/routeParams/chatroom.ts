import type { MatchCaseRecord, TutorRecord } from '@/net/records';
import type { PageKey } from './common';

/** What a chatroom's header says of the other party. */
export type ChatPartyInfo = Partial<
  Pick<TutorRecord, 'Sex' | 'University' | 'University_Other' | 'Major' | 'Education_level'>
>;

/** What the chatroom itself reads of its route, on either side. */
export interface ChatroomParams {
  caseId: number;
  /** Names the opener, and with it where back leads. */
  from?: string;
  go_back_key?: PageKey;
}

export interface TutorChatroomParams extends ChatroomParams {
  tutorId: number;
  studentId: number;
  studentName?: string;
  studentInfo?: ChatPartyInfo;
  /** Shown until the room has read its own. */
  caseDetail?: MatchCaseRecord;
  /** Skips the reminder of a course's terms. */
  isSkipTnC?: boolean;
}

export interface StudentChatroomParams extends ChatroomParams {
  TID: number;
  studentId?: number;
  nickName?: string;
  tutorInfo?: ChatPartyInfo;
}

export type ChatroomRoutes = {
  HistoryChatroom: TutorChatroomParams;
  HistoryChatroomManual: TutorChatroomParams;
  Chatroom: StudentChatroomParams;
  ChatroomManual: StudentChatroomParams;
  StudentChatRoomPage: StudentChatroomParams;
};
