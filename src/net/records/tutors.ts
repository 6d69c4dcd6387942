import type { Id } from '../envelope';
import type { WeeklyTimeSlots } from './cases';

/** Hourly prices by student level, for one student and for each student of a group. */
export type PriceSetting = Record<string, { individual?: number; group?: number }>;

/** A tutor's profile. The server sends only the fields asked for. */
export interface TutorRecord {
  ID?: number;
  Sex?: string;
  Career?: string;
  University?: string;
  subject_group?: unknown;
  Teach_exp?: string;
  Teach_student_level?: string[];
  Expected_Teach_Subject?: (string | { id: string; examType: string })[];
  Expected_teach_area?: string[];
  expected_salary?: number;
  PriceSetting?: PriceSetting;
  AvailableTimeSlot?: WeeklyTimeSlots;
  TeachingVacancy?: number;
  isOpenApply?: boolean;
}

/** Stars from 1 to 5 by aspect; `performance` is the overall one. */
export interface TutorRating {
  performance: number;
  responsible?: number;
  patient?: number;
  punct?: number;
}

/** A student's comment on a tutor. */
export interface StudentCommentRecord {
  CID: Id;
  TID: Id;
  SID: Id;
  Nickname?: string | null;
  Level?: string;
  Subject?: string | string[];
  Rank: number;
  /** Missing from older comments. */
  Rating?: TutorRating | number;
  Message: string;
  LastUpdate?: number;
}
