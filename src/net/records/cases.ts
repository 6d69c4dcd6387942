import type { CaseDraft } from '@/session/caseDraft';

export * from '@/session/caseDraft';
export type { SorterEntry } from '@/session/SearchCaseManager';

/** `Status` of a posted case. */
export const PostedCaseStatus = { open: 0, matched: 99, expired: 103, deleted: 202 } as const;

/** `Status` of a chatroom. Below `matched` it is being arranged; above, it is closed, whatever the code. */
export const CaseStatus = {
  talking: 0,
  tutorProposed: 1,
  studentProposed: 2,
  awaitingPayment: 3,
  matched: 99,
  cancelledByTutor: 101,
  cancelledByStudent: 102,
  expired: 103,
  otherTutorChosen: 104,
  deletedByTutor: 201,
  deletedByStudent: 202,
} as const;

/** `Type` of a `TutorApplicationEntry`. When its chatroom closes, it takes the room's `CaseStatus`. */
export const ApplicationType = {
  invited: 0,
  applied: 1,
  accepted: 2,
  chatting: 99,
  /** The student can pick this tutor again. */
  otherTutorChosen: 104,
  refusedByTutor: 201,
  hiddenByStudent: 202,
} as const;

/** Whether the tutor has paid the platform's fee; a failed charge locks the tutor's chat. */
export const ChargeStatus = { notYet: 0, charged: 1, failed: 2 } as const;

/** How a tutor may open the chat along with an application. */
export const OpenChatMethod = { none: -1, priorityPass: 1, pass: 2 } as const;

/** `resCode` of applying, of answering an invitation and of unlocking a chatroom. */
export const ApplyResultCode = {
  done: 1,
  /** On an application, `resMsg` is the missing amount. */
  depositNeeded: -5,
  /** `resMsg` is the time of release. */
  banned: -9997,
  repeated: -1310,
  cardOrBalanceNeeded: -1318,
  /** After an application: another tutor was quicker to open the chat. Otherwise the same as `cardOrBalanceNeeded`. */
  tooLate: -1320,
} as const;

/** `resCode` of asking whether a new case or chatroom may be opened today. */
export const DailyLimitCode = { allowed: 1, cases: -1321, chatrooms: -1322, chatroomsOfCase: -1323 } as const;

/** "" when no reason was given. */
export type RejectReason = string | string[];

/** What a tutor writes with an application. */
export interface ApplicationReply {
  selfIntro?: { intro?: string; experience?: string };
  /** The tutor's comment to the student. */
  request?: string;
  Provide_exes?: boolean;
  /** Past papers. */
  Provide_pp?: boolean;
  Provide_note?: boolean;
  Subject_chosen?: string[];
  RequestSalary?: number;
}

/** One tutor's application to a case, or invitation into it. */
export interface TutorApplicationEntry {
  TID: number;
  /** An `ApplicationType`. */
  Type: number;
  ApplyDate?: number;
  LastUpdate?: number;
  /** The student doesn't see the entry before this time; -1 for no delay. */
  DelayTime?: number;
  /** Replaces the case's `Price` for this tutor. */
  NewPrice?: number;
  /** False for an invitation. */
  isTutorApply?: boolean;
  Reply?: ApplicationReply;
  RejectReason?: RejectReason | null;
  /** False hides the entry from the student. */
  show?: boolean;
  recommend?: boolean;
}

/** What a posted case and its chatrooms have in common. */
export interface CaseFacts extends Omit<CaseDraft, 'TutorIDList' | 'DetailAddress' | 'AddressCoordinate'> {
  ID: number;
  SID: number;
  RID?: number;
  Status: number;
  CreateTime: number;
  LastUpdate: number;
  /** The student's address. Public lists and guests don't get it. */
  DetailAddress?: CaseDraft['DetailAddress'];
  AddressCoordinate?: CaseDraft['AddressCoordinate'];
  isFixedPrice?: boolean;
  FirstLessonTime?: number;
  TutorSideUnLockTime?: number;
}

/** A posted case; its `Status` is a `PostedCaseStatus`. */
export interface CaseRecord extends CaseFacts {
  /** A tutor gets only the own entry, a guest none. */
  TutorIDList: TutorApplicationEntry[];
}

/** A row in the list of open cases. `TotalCount` is only in the first one: the number of all cases found. */
export interface ListedCase extends CaseRecord {
  TotalCount?: number;
}

/** A case that the tutor applied to or was invited into, with the numbers of its chatrooms. */
export interface AppliedCase extends CaseRecord {
  /** The tutor's own chatroom, when there is one. */
  matched_case?: { isTutorSideLocked?: boolean }[];
  chattingNum?: number;
  confirmedNum?: number;
  chargedNum?: number;
}

export interface LessonDateTime {
  Time: number;
  EndTime?: number;
  /** The lesson is due for the tutor's signature. */
  isShowConfirmation?: boolean;
  isTutorConfirm?: boolean;
}

/** The record behind the chatroom of a case's student and one tutor; its `Status` is a `CaseStatus`. */
export interface MatchCaseRecord extends CaseFacts {
  /** The part of the hourly price that a premium tutor gets. */
  TutorPrice?: number | null;
  TID: number;
  /** The lessons of the current term. */
  LessonDateTime?: LessonDateTime[];
  /** Earlier terms of a renewed course. */
  LessonDateTimeRecord?: { LessonDateTime: LessonDateTime[] }[];
  TimeChangeCount?: number;
  /** By how many days the closing of the chatroom was put off. That is possible once. */
  ExtendDay?: number;
  CouponDetail?: CouponDetail | null;
  PaymentDeadline?: number;
  StudentPaymentTime?: number;
  ChargeStatus?: number;
  /** The tutor must unlock the room before chatting. */
  isTutorSideLocked?: boolean;
  isTutorApply?: boolean;
  isReopen?: boolean;
  isContinuedCase?: boolean;
  /** Absent before the first renewal. */
  ContinuedCaseCount?: number;
  /** If true, the phone numbers are shown at once, without the usual waiting time. */
  isAddPhoneNumber?: boolean;
  /** The student has rated the tutor. */
  isAddComment?: boolean;
  /** The discount on the platform's fee for when the tutor applied: see `src/data/feeDiscounts.ts`. */
  ApplyDiscount?: number;
  /** Set when both sides agree. 0 raises the discount for an early application, -1 doesn't. */
  ConfirmDiscount?: number;
  RejectReason?: RejectReason;
  RejectTimeTutor?: number;
  RejectTimeStudent?: number;
  RejectTimeSystem?: number;
  HasComplain?: boolean;
  /** With 1 the student is offered an explanation why to pay in the app. */
  CaseDetail?: number;
}

/** The lessons that one side proposes. */
export type Proposal = Partial<
  Pick<
    MatchCaseRecord,
    'CaseType' | 'Price' | 'HourPerLesson' | 'NumberLeson' | 'FirstLessonTime' | 'LessonDateTime'
  >
>;

/** The fields of a chatroom's record that student and tutor can change. */
export type MatchCaseChanges = Omit<Proposal, 'CaseType'> &
  Partial<
    Pick<MatchCaseRecord, 'NumOfClass' | 'CouponDetail' | 'TimeChangeCount' | 'ExtendDay' | 'isAddComment'>
  >;

/** What the server adds when a proposal is accepted and the student pays first. */
export interface Agreement {
  PaymentDeadline?: number;
  /** 1 if nothing is missing for paying the tutor, such as a bank account. */
  MessageStatus?: number;
  ConfirmDiscount?: number;
}

/**
 * The answer to a confirmation. Where the student pays first, it is an `Agreement` with its `Status`; else it has the
 * other fields.
 */
export interface ConfirmAnswer extends Agreement {
  Status?: number;
  couponDetail?: CouponDetail | null;
  /** True if the first lesson is near enough. Then one of the phone numbers below is that of the other party. */
  time?: boolean;
  studentPhone?: string;
  tutorPhone?: string;
}

/** A `Status` that only occurs in a `CaseStatusPush`. It means: show `Message` and load the case again. */
export const NOTICE_PUSH = 5;

/** Payload of the push "systemMessage". */
export interface CaseStatusPush extends Proposal, Agreement {
  CID: number;
  Status: number;
  Message?: string;
  RejectReason?: RejectReason;
}

/** A coupon chosen for a payment; `Price` is the amount off. */
export interface CouponDetail {
  Price: number;
  Code?: string;
  Name?: string;
  Description?: string;
  CreateTime?: number;
  ExpiredTime?: number;
}
