import type { ConfirmAnswer, CouponDetail, MatchCaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { mapResult, type Result } from '@/net/results';
import { ownValues } from '@/session/ownValues';
import { StorageKeys } from '@/session/storageKeys';
import { getAnalyticsEventSubjectType } from '@/tools/subjects';
import { askStep, type Shows } from '../room/askStep';
import type { Room } from '../room/Room';

interface StatusAnswer extends ConfirmAnswer {
  /** Another step arrived before the reply. Read the room to learn which of them is newer. */
  isOvertaken: boolean;
}

/** Asks the server to change the room's status, which proposes, accepts, refuses or withdraws. */
export const askStatus = async (
  room: Room,
  Status: number,
  CouponDetail: CouponDetail | null | undefined,
  shows: Shows = (record) => record.Status === Status,
): Promise<Result<StatusAnswer>> => {
  const { steps } = room.reading;
  const fields = { ...room.ids, CaseType: room.get().caseDetail?.CaseType, Status, CouponDetail };
  const request = room.isTutor
    ? requests.tutorConfirmMatchedCase(fields)
    : requests.studentConfirmMatchedCase(fields);
  const answer = await askStep(room, request, shows);
  return mapResult(answer, (value) => ({ ...value, isOvertaken: room.reading.steps !== steps }));
};

/** A user who has confirmed lessons will be asked for an opinion of the app, but only once. */
export const markOpinionDue = async (): Promise<void> => {
  if ((await ownValues.get<boolean>(StorageKeys.opinionQuestion)) !== false)
    await ownValues.save(StorageKeys.opinionQuestion, true);
};

export const subjectClassOf = ({ ExamType, Subject }: MatchCaseRecord): string =>
  Subject ? getAnalyticsEventSubjectType(ExamType, Subject) : '';
