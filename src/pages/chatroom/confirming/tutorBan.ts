import { done } from '@/net/results';
import type { Room } from '../room/Room';

/**
 * Asked before a student agrees on lessons or pays for them: false if the tutor has been banned since the room was
 * opened. A further term with a tutor who teaches the student already goes on all the same.
 */
export const isTutorThere = async (room: Room): Promise<boolean> => {
  const { isOtherBanned } = room.inputs();
  if (!isOtherBanned || room.get().caseDetail?.isContinuedCase) return true;
  const looked = await room.submit(async () => done(await isOtherBanned()));
  return looked?.value === false;
};
