import type { Id } from '../envelope';

/**
 * 0 ordinary, 1 short-term course, 2 older fixed charge, 3 premium tutor, 4 quick match, 5 current fixed charge,
 * 6 course payment, 7 any type (on coupons only), 8 matched by customer service.
 */
export type CaseType = 0 | 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8;

/** Free or wanted times of a week: "0" is Sunday, a time is its hours × 100 + minutes, and a range excludes its end. */
export type WeeklyTimeSlots = Partial<
  Record<'0' | '1' | '2' | '3' | '4' | '5' | '6', [start: number, end: number][]>
>;

/** The dates that would suit each lesson, first lesson first, in milliseconds since the epoch. */
export type LessonSchedule = number[][];

/** "fixed": `Price` applies; "flexible": `PriceRange` does. */
export type ChargeMode = 'fixed' | 'flexible';

/** What a student asks for in a new tuition request. Money is whole Hong Kong dollars an hour. */
export interface CaseDraft {
  Subject: string[];
  /** The instrument, the language or the typed subject that `Subject` only hints at. */
  Subject_Other: string | null;
  Level: string | null;
  Price: number;
  ChargeMode: ChargeMode;
  /** Lowest and highest fee, or nothing. */
  PriceRange: number[];
  /** One teaching language, or one for each subject id. */
  Lang: string | Record<string, string>;
  /** 0 at the student's home, 1 elsewhere, 2 either, 3 online. */
  TutorialMode1: number;
  /** 0 one student, 1 a group. */
  TutorialMode2: number;
  /** Students of a group. */
  TutorialMode3: number;
  CaseType: CaseType;
  /** District ids, or "" for lessons online. */
  Address: string[] | '';
  DetailAddress: string;
  AddressCoordinate: Partial<Record<'latitude' | 'longitude' | 'latitudeDelta' | 'longitudeDelta', number>>;
  TutorSex: string;
  StudentSex: string;
  /** Lessons a week, as the server spells it. */
  NumberLeson: number;
  HourPerLesson: number;
  /** The hours that one `Price` pays for: 1, or 0.75 for music. */
  SalaryBase: number | string;
  Requirement: string | null;
  Time: WeeklyTimeSlots;
  /** 0: weekly times in `Time`; 1: dates in `LessonSchedule`. */
  TimeMode: number;
  NumOfClass: number;
  LessonSchedule: LessonSchedule;
  TextSubjectDetail?: string;
  /** Tutors invited from the start. */
  TutorIDList: Id[];
  /** "" for the local curriculum. */
  ExamType: string;
}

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

/** One criterion that a list of cases or tutors is sorted by; null leaves it out of the order. */
export interface SorterEntry {
  id: string;
  name?: string;
  order: 'ASC' | 'DESC' | null;
  /** Area ids that distances are measured from. */
  areaSource?: string[];
}

/** A coupon chosen for a payment; `Price` is the amount off. */
export interface CouponDetail {
  Price: number;
  Name?: string;
  Description?: string;
  CreateTime?: number;
  ExpiredTime?: number;
}
