import type { MatchCaseRecord, TutorRecord } from '@/net/records';
import type { PageKey } from './common';

/** What a chatroom's header shows about the other party. */
export type ChatPartyInfo = Partial<
  Pick<TutorRecord, 'Sex' | 'University' | 'University_Other' | 'Major' | 'Education_level'>
>;

/** The parameters that the chatroom reads for both roles. */
export interface ChatroomParams {
  caseId: number;
  /** Where the chatroom was opened from; decides where back leads. */
  from?: string;
  go_back_key?: PageKey;
}

export interface TutorChatroomParams extends ChatroomParams {
  tutorId: number;
  studentId: number;
  studentName?: string;
  studentInfo?: ChatPartyInfo;
  /** Shown until the chatroom has loaded its record. */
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
