import type { CaseDraft } from '@/session/caseDraft';

export type * from '@/session/caseDraft';
export type { SorterEntry } from '@/session/SearchCaseManager';

/** What a tutor writes with an application. */
export interface ApplicationReply {
  selfIntro?: { intro?: string; experience?: string };
  request?: string;
  Provide_exes?: boolean;
  Provide_pp?: boolean;
  Provide_note?: boolean;
  Subject_chosen?: string[];
  RequestSalary?: number;
}

/** One tutor's application to a case, or invitation into it. */
export interface TutorApplicationEntry {
  TID: number;
  /** 0 invited, 1 applied, 2 accepted the invitation, 99 chatting, 201 refused or withdrew. */
  Type: number;
  ApplyDate?: number;
  NewPrice?: number;
  Reply?: ApplicationReply;
  RejectReason?: string;
}

/** A posted case. */
export interface CaseRecord extends Omit<CaseDraft, 'TutorIDList'> {
  ID: number;
  SID: number;
  Status: number;
  TutorIDList: TutorApplicationEntry[];
  CreateTime: number;
  LastUpdate: number;
}

export interface LessonDateTime {
  Time: number;
  EndTime?: number;
  /** The lesson is due for the tutor's signature. */
  isShowConfirmation?: boolean;
  isTutorConfirm?: boolean;
}

/** The arrangement between the student of a case and one tutor: the record behind their chatroom. */
export interface MatchCaseRecord extends Omit<CaseRecord, 'TutorIDList'> {
  TID: number;
  LessonDateTime?: LessonDateTime[];
  TimeChangeCount?: number;
  ContinuedCaseCount?: number;
}

/** A coupon chosen for a payment; `Price` is the amount off. */
export interface CouponDetail {
  Price: number;
  Name?: string;
  Description?: string;
  CreateTime?: number;
  ExpiredTime?: number;
}
