import type { CaseType } from '@/data/caseKinds';
import type { MapRegion } from '@/platform/mapService';

/** Free or wanted times of a week. "0" is Sunday; 930 means 09:30; the end of a range doesn't belong to it. */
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
  /** The instrument, the language, or a subject typed by the student, where `Subject` has only a general id. */
  Subject_Other: string | null;
  Level: string | null;
  Price: number;
  ChargeMode: ChargeMode;
  /** The lowest and the highest fee, or an empty list. */
  PriceRange: number[];
  /** One teaching language, or one for each subject id. */
  Lang: string | Record<string, string>;
  /** A `LessonPlace`. */
  TutorialMode1: number;
  /** A `LessonMode`. */
  TutorialMode2: number;
  /** The number of students in a group. */
  TutorialMode3: number;
  CaseType: CaseType;
  /** District ids, or "" for lessons online. */
  Address: string[] | '';
  DetailAddress: string;
  AddressCoordinate: MapRegion;
  TutorSex: string;
  StudentSex: string;
  /** Lessons a week. The server spells it like this. */
  NumberLeson: number;
  HourPerLesson: number;
  /** The hours that one `Price` pays for: 1, or 0.75 for music. */
  SalaryBase: number | string;
  Requirement: string | null;
  Time: WeeklyTimeSlots;
  TimeMode: number;
  NumOfClass: number;
  LessonSchedule: LessonSchedule;
  TextSubjectDetail?: string;
  /** Tutors invited from the start. */
  TutorIDList: (number | string)[];
  /** "" for the local curriculum. */
  ExamType: string;
}
