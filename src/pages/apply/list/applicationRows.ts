import { ApplicationType, type AppliedCase, PostedCaseStatus } from '@/net/records';

/** A case together with the tutor's own entry in it. */
export interface ApplicationRow extends Omit<AppliedCase, 'TutorIDList' | 'matched_case'> {
  /** An `ApplicationType`. */
  Type?: number;
  ApplyDate?: number;
  isTutorApply?: boolean;
  /** False only once the tutor has unlocked the chatroom. */
  isLocked: boolean;
}

export const applicationRow = ({ TutorIDList, matched_case, ...record }: AppliedCase): ApplicationRow => {
  const own = TutorIDList?.[0];
  return {
    ...record,
    ...(own?.NewPrice ? { Price: own.NewPrice, ChargeMode: 'fixed' } : {}),
    Type: own?.Type,
    ApplyDate: own?.ApplyDate,
    isTutorApply: own?.isTutorApply,
    isLocked: matched_case?.[0]?.isTutorSideLocked !== false,
  };
};

/** True if the student has chosen nobody in time. */
export const hasExpired = ({ Status }: ApplicationRow): boolean => Status === PostedCaseStatus.expired;

/** True for applications that wait for the student, for invitations, and for whatever has expired. */
export const isListed = (row: ApplicationRow): boolean =>
  row.Type === ApplicationType.applied ||
  (row.Type === ApplicationType.chatting && !row.isTutorApply) ||
  hasExpired(row);

/** A page's rows, newest first and undated ones last. Each has the time at which the next page starts, if any. */
export const readPage = (records: readonly AppliedCase[]) => {
  const rows = records.map(applicationRow);
  const nextMaxTime = rows.findLast(({ ApplyDate }) => ApplyDate)?.ApplyDate;
  return rows.sort((a, b) => (b.ApplyDate ?? 0) - (a.ApplyDate ?? 0)).map((row) => ({ row, nextMaxTime }));
};

export type PagedApplication = ReturnType<typeof readPage>[number];

export const statusOf = (row: ApplicationRow) => {
  const { Type, isLocked, confirmedNum = 0, chargedNum = 0 } = row;
  if (hasExpired(row)) return 'ended';
  if (Type === ApplicationType.invited || (Type === ApplicationType.chatting && isLocked)) return 'replynow';
  if (Type === ApplicationType.accepted) return 'replied';
  if (Type !== ApplicationType.applied) return undefined;
  if (chargedNum > 0) return 'finished';
  return confirmedNum > 0 ? 'chosentutor' : 'choosing';
};
