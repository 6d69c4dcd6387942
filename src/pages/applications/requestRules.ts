import {
  ApplicationType,
  type CaseRecord,
  PostedCaseStatus,
  type TutorApplicationEntry,
} from '@/net/records';
import { DAY } from '@/tools/durations';

const DAYS_OPEN = 30;

/**
 * True while the request looks for a tutor: it is neither matched nor ended. The numbers between tell how far one of its
 * chatrooms has come.
 */
export const isOpen = ({ Status }: Pick<CaseRecord, 'Status'>): boolean => Status < PostedCaseStatus.matched;

/** Whole days until a request has been open for 30 days. */
export const remainDays = ({ CreateTime }: Pick<CaseRecord, 'CreateTime'>, time: number): number =>
  Math.max(0, Math.ceil((CreateTime - time) / DAY + DAYS_OPEN));

export const isChosen = ({ Type }: TutorApplicationEntry): boolean => Type === ApplicationType.chatting;

/** True while the student has still to decide about a tutor who was invited, has applied or has accepted. */
export const isUndecided = ({ Type }: TutorApplicationEntry): boolean => Type < ApplicationType.chatting;

/** True while the student doesn't see an application yet. */
export const isHeldBack = ({ DelayTime }: TutorApplicationEntry): boolean => (DelayTime ?? -1) >= 0;

export const isVisibleApplicant = (entry: TutorApplicationEntry): boolean =>
  !isHeldBack(entry) &&
  (entry.Type <= ApplicationType.chatting || entry.Type === ApplicationType.otherTutorChosen);

/** For the chat list, which also shows an applicant whose delay has passed. */
export const isWaitingApplicant = (entry: TutorApplicationEntry, time: number): boolean =>
  isUndecided(entry) && (entry.DelayTime ?? -1) < time;

/** Sorts requests newest first, and keeps in each only the wanted entries, also newest first. */
export const orderRequests = (
  cases: readonly CaseRecord[],
  isWanted: (entry: TutorApplicationEntry) => boolean,
): CaseRecord[] =>
  [...cases]
    .sort((a, b) => (b.CreateTime ?? 0) - (a.CreateTime ?? 0))
    .map((record) => ({
      ...record,
      TutorIDList: (record.TutorIDList ?? [])
        .filter(isWanted)
        .sort((a, b) => (b.LastUpdate ?? 0) - (a.LastUpdate ?? 0)),
    }));

export const newestApplicants = ({ TutorIDList }: CaseRecord): number[] =>
  TutorIDList.slice(0, 3).map(({ TID }) => TID);
