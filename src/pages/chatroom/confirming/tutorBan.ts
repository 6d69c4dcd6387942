import type { Room } from '../room/Room';

/**
 * Asked before a student agrees on lessons or pays for them. False if the tutor has been banned since the room was
 * opened, or if a broken line keeps that unknown. Another term with a tutor who already teaches the student goes on.
 */
export const isTutorThere = async (room: Room): Promise<boolean> => {
  const { isOtherBanned } = room.inputs();
  if (!isOtherBanned || room.get().caseDetail?.isContinuedCase) return true;
  const looked = await room.submit(isOtherBanned);
  return looked?.value === false;
};
