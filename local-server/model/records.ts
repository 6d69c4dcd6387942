import { CaseType } from '@/data/caseKinds';
import {
  CaseStatus,
  type ChatMessage,
  type CourseAddOnEntry,
  type CourseRegistration,
  type LessonDateTime,
  type MatchCaseRecord,
  type PaidTerms,
  type SalaryDetail,
  type StudentTransaction,
  type SystemMessageRecord,
  type TransactionDetail,
} from '@/net/records';

export const TransactionStatus = { waiting: 0, done: 1, failed: 101 } as const;
export const CouponStatus = { usable: 0, used: 1, lapsed: 2, notForPayment: 5 } as const;

/** The money of one matched block of lessons. A room has one, and one more for each renewal. */
export interface Term {
  lessons: number;
  matchTime: number;
  tuition: number;
  /** The tuition less the student's discounts. */
  paid: number;
  /** What the tutor still owes the platform for it; held until it is charged. */
  feeOwed: number;
  /** What a course pays into the tutor's bank account, in place of tuition and fee. */
  salary: number;
  /** The student's payment. */
  TransactionID?: number;
  /** What was agreed for it, whatever a renewal changes. */
  terms: PaidTerms;
  isSettled: boolean;
}

/** One case and one tutor: the record that the app reads, and all that happened in their chat. */
export interface Room extends MatchCaseRecord {
  LessonDateTime: LessonDateTime[];
  /** The hourly price of a premium tutor, before the platform's margin. */
  TutorPrice?: number;
  messages: (ChatMessage & { SenderID: number; LastUpdate: number })[];
  boxes: SystemMessageRecord[];
  terms: Term[];
  /** What a renewal has changed, until it is paid. */
  beforeRenewal?: Partial<Room>;
  StudentLastSeen?: number;
  TutorLastSeen?: number;
}

export interface Transaction extends StudentTransaction {
  ID: number;
  userId: number;
  TID?: number;
  /** As the app sent it; a deposit that waits buys what it names when it is approved. */
  request?: TransactionDetail;
  /** The wallet's share of a payment whose receipt waits. */
  held?: number;
  /** What the wallet is to add to a payment by receipt. */
  fromWallet?: number;
  /** As the app sent it, until the picture of its receipt is there. */
  receiptDue?: TransactionDetail;
}

export interface Salary extends SalaryDetail {
  ID: number;
  TID: number;
}

export const isLive = (room: Room): boolean => room.Status <= CaseStatus.matched;
export const isArranging = (room: Room): boolean => room.Status < CaseStatus.awaitingPayment;

/** Matched, or on the way to a further term. */
export const isTeaching = (room: Room): boolean => isLive(room) && room.terms.length > 0;

/** Its lessons are signed one by one, and the tutor gets a salary. */
export const isCourse = (room: Room): boolean =>
  room.CaseType === CaseType.shortTermCourse || room.CaseType === CaseType.premiumTutor;

export const lessonsOfTerm = (room: Room, term: Term): LessonDateTime[] =>
  room.LessonDateTimeRecord?.[room.terms.indexOf(term)]?.LessonDateTime ?? room.LessonDateTime;

export interface Registration extends CourseRegistration {
  SID: number;
  /** Of a course with options, the option's. */
  Code: string;
  Price: number;
  AdditionItem: CourseAddOnEntry[];
  CreateTime: number;
  RequiredField: string;
  Address: string | null;
  NotesLang: string;
}
