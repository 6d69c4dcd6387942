import type { TutorChatroomParams } from '@/managers/routeParams/chatroom';
import { ask } from '@/net/ask';
import type { NicknameRow } from '@/net/records';
import { requests } from '@/net/requests';
import { done } from '@/net/results';
import type { Room } from './roomOrder';

/** Asks for the student before the room opens. A refusal doesn't keep the room closed, a lost connection does. */
export const greet = async (studentId: number) => {
  const answer = await ask(requests.getStudentInfo(studentId));
  return answer.kind === 'noConnection' ? answer : done(studentId);
};

export const chatroomParams = (room: Room, student?: NicknameRow): TutorChatroomParams => ({
  caseId: room.ID,
  tutorId: room.TID,
  studentId: room.SID,
  studentName: student?.Nickname,
  from: 'FromMyClass',
});
