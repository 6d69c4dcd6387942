import { CaseType } from '@/data/caseKinds';
import {
  CaseStatus,
  type ChatMessage,
  type CourseAddOnEntry,
  type CourseRegistration,
  type LessonDateTime,
  type MatchCaseRecord,
  type SalaryDetail,
  type StudentTransaction,
  type SystemMessageRecord,
  type TransactionDetail,
} from '@/net/records';
import { HOUR } from '@/tools/durations';

export { TransactionStatus } from '@/net/records';

export const CouponStatus = { usable: 0, used: 1, lapsed: 2, notForPayment: 5 } as const;

/** The money for one term of lessons. A chatroom has one term when it is matched, and one more after each renewal. */
export interface Term {
  lessons: number;
  matchTime: number;
  tuition: number;
  /** The tuition minus the student's discounts. */
  paid: number;
  /** The fee that the tutor still has to pay to the platform. It is held in the wallet until it is charged. */
  feeOwed: number;
  /** Only for courses: what each lesson brings into the tutor's bank account, instead of tuition minus fee. */
  earnings: number[];
  /** The transaction by which the student paid. */
  TransactionID?: number;
  isSettled: boolean;
}

/** The chatroom of a case and a tutor: the record that the app reads, and everything that happened in the chat. */
export interface Room extends MatchCaseRecord {
  LessonDateTime: LessonDateTime[];
  /** The hourly price of a premium tutor, without the platform's margin. */
  TutorPrice?: number;
  messages: (ChatMessage & { SenderID: number; LastUpdate: number })[];
  boxes: SystemMessageRecord[];
  terms: Term[];
  StudentLastSeen?: number;
  TutorLastSeen?: number;
}

export interface Salary extends SalaryDetail {
  ID: number;
  TID: number;
}

export interface Transaction extends StudentTransaction {
  ID: number;
  userId: number;
  TID?: number;
  /** The app's request. When a waiting deposit is approved, it tells what to pay for. */
  request?: TransactionDetail;
  /** The wallet's share of a payment whose receipt staff still check. */
  held?: number;
  /** How much the wallet shall add to a payment by receipt. */
  fromWallet?: number;
  /** Whether this deposit, once approved, has bought what it was for. Otherwise it lies in the wallet. */
  hasBought?: boolean;
}

export const isLive = (room: Room): boolean => room.Status <= CaseStatus.matched;
export const isArranging = (room: Room): boolean => room.Status < CaseStatus.awaitingPayment;

/** True if the two are matched, or are arranging a further term. */
export const isTeaching = (room: Room): boolean => isLive(room) && room.terms.length > 0;

/** True if the tutor signs each lesson and gets a salary. */
export const isCourse = (room: Room): boolean =>
  room.CaseType === CaseType.shortTermCourse || room.CaseType === CaseType.premiumTutor;

export const lessonsOfTerm = (room: Room, term: Term): LessonDateTime[] =>
  room.LessonDateTimeRecord?.[room.terms.indexOf(term)]?.LessonDateTime ?? room.LessonDateTime;

export const lessonEnd = (room: Room, { Time, EndTime }: LessonDateTime): number =>
  EndTime ?? Time + room.HourPerLesson * Number(room.SalaryBase) * HOUR;

/** The lessons of all terms, but not those of a renewal that is still being arranged. */
export const lessonsOfTerms = (room: Room): LessonDateTime[] =>
  room.terms.flatMap((term) => lessonsOfTerm(room, term));

export interface Registration extends CourseRegistration {
  SID: number;
  /** The code of the course, or if it has options that of the chosen one. */
  Code: string;
  Price: number;
  /** True if `Price` was lowered for a student of another course. */
  isOldStudent: boolean;
  AdditionItem: CourseAddOnEntry[];
  CreateTime: number;
  RequiredField: string;
  Address: string | null;
  NotesLang: string;
}
