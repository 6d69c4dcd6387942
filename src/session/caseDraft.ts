import type { MapRegion } from '@/platform/mapService';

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
  AddressCoordinate: MapRegion;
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
  TutorIDList: (number | string)[];
  /** "" for the local curriculum. */
  ExamType: string;
}
