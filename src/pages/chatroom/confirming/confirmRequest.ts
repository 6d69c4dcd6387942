import type { CouponDetail, MatchCaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { StorageKeys } from '@/session/storageKeys';
import { getAnalyticsEventSubjectType } from '@/tools/subjects';
import type { Room } from '../room/Room';

/** Asks that the room take a status: it proposes, accepts, refuses or withdraws. */
export const confirmRequest = (room: Room, Status: number, CouponDetail?: CouponDetail | null) => {
  const fields = { ...room.ids, CaseType: room.get().caseDetail?.CaseType, Status, CouponDetail };
  return room.isTutor ? requests.tutorConfirmMatchedCase(fields) : requests.studentConfirmMatchedCase(fields);
};

/** Who has confirmed lessons is asked for an opinion of the app, unless that has happened. */
export const markOpinionDue = async (): Promise<void> => {
  if ((await AsyncStorageManager.get<boolean>(StorageKeys.opinionQuestion)) !== false)
    await AsyncStorageManager.save(StorageKeys.opinionQuestion, true);
};

export const subjectClassOf = ({ ExamType, Subject }: MatchCaseRecord): string =>
  Subject ? getAnalyticsEventSubjectType(ExamType, Subject) : '';
