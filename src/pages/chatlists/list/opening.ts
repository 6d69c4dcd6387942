/*
 * Turns a room from the list into the chatroom page's params, leaving `studentName` undefined
 * while the nickname is unknown.
 */
import type { TutorChatroomParams } from '@/managers/routeParams/chatroom';
import type { NicknameRow } from '@/net/records';
import type { Room } from './roomOrder';

export const chatroomParams = (room: Room, student?: NicknameRow): TutorChatroomParams => ({
  caseId: room.ID,
  tutorId: room.TID,
  studentId: room.SID,
  studentName: student?.Nickname,
  from: 'FromMyClass',
});
