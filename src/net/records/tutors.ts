import type { Id } from '../envelope';
import type { WeeklyTimeSlots } from './cases';

/** Hourly prices in whole dollars, for one student and for each student of a group. 0 counts as not set. */
export interface PricePair {
  individual?: number;
  group?: number;
}

/** Prices by student level; IELTS has a pair of its own under "ielts". */
export type PriceSetting = Record<string, PricePair>;

export type ExamSystem = 'HKDSE' | 'HKALE' | 'HKCEE' | 'IB' | 'GCEAL' | 'IGCSE';

export interface ExamResult {
  /** The grade. Null until one is chosen, and missing after it was removed. */
  Score?: string | null;
  /** The language of the exam paper. It is in capitals for language subjects, where it can't be changed. */
  Language?: 'Chinese' | 'English' | 'CHINESE' | 'ENGLISH';
  /** Higher or standard level, for IB alone; null for subjects without levels. */
  Level?: 'HL' | 'SL' | null;
  /** Whether students see the grade. */
  Show: boolean;
}

/** A tutor's results in one subject, and the material that the tutor brings to its lessons. */
export interface SubjectResults extends Partial<Record<ExamSystem, ExamResult>> {
  Provide_note?: boolean;
  Provide_exes?: boolean;
  Provide_pp?: boolean;
}

/** A tutor's exam results. Besides `key` and `isNoExamResult` there is a field for each subject in `key`. */
export interface SubjectGroup {
  readonly key: readonly string[];
  /** The tutor declares that there are no results yet. */
  readonly isNoExamResult?: boolean;
  readonly [subject: string]: SubjectResults | readonly string[] | boolean | undefined;
}

/** 0 not verified, 1 verified, 2 waits for review; above 2 the review failed. */
export type VerificationStatus = number;

export type CertKey =
  | ExamSystem
  | 'High_School'
  | 'University'
  | 'IELTS'
  | 'Music_Instrument'
  | 'Music_Instrument_II'
  | 'Language'
  | 'Language_II';

export interface CertEntry {
  status?: VerificationStatus;
  /** The stored name of the picture; only its owner gets it. */
  photo?: string;
}

/** What the platform has verified. The app never writes it. */
export interface CertDetail extends Partial<Record<CertKey | 'SPECIAL', CertEntry>> {
  NameStatus?: { englishName?: VerificationStatus };
}

/** A tutor's sample video or recording. Students get it only at status 1 with `show`. */
export interface IntroMedia {
  url?: string;
  status?: VerificationStatus;
  show?: boolean;
  thumbnail?: string;
}

export type IntroFileType = 'AUDIO' | 'VIDEO' | 'VIDEO_PREMIUM';

export interface SelfIntroEntry {
  /** When the introduction was first saved; negative until then. */
  introId?: number;
  intro?: string;
  experience?: string;
  /** The tutor's message to the student. */
  request?: string;
  isDefault?: boolean;
}

interface SkillInfo {
  /** Years of teaching from 1 to 11, where 11 is more than ten. Older records hold a text. */
  yot?: number | string;
  intro?: string;
  experience?: string;
}

export interface MusicTutorInfo extends SkillInfo {
  /** At most two. */
  instrument?: string[];
  /** The grade of each instrument, in their order. */
  level?: string[];
}

export interface LanguageTutorInfo extends SkillInfo {
  /** At most two. */
  language?: string[];
  level?: string | string[];
  /** The hourly price of a language lesson. */
  salary?: number;
}

/** `examType` is "local", "IB", "GCEAL" or "IGCSE". */
export interface TeachSubject {
  id: string;
  examType: string;
}

/** The free hours of each weekday; "0" is Sunday. Ranges are in HHMM and end with the start of their last hour. */
export type PremiumAvailableTime = Record<string, number[][]>;

/** A tutor's entry in the certified programme. */
export interface PremiumTutor {
  Teach_student_level?: readonly string[];
  Expected_Teach_Subject?: readonly (string | TeachSubject)[];
  PriceSetting?: PriceSetting;
  selfIntros?: string;
  AvailableTimeSlot?: PremiumAvailableTime;
  /** Only the tutor gets this and `ZoomPWD`. */
  ZoomID?: string;
  ZoomPWD?: string;
  VideoDetail?: IntroMedia;
  customedTutorTitle?: string;
}

/** A label that the platform puts on a tutor. */
export interface TutorTag {
  string?: string;
  color?: string;
  id?: string;
}

/** The fields of a tutor's record that the tutor can change. */
export interface TutorProfile {
  /** The English name is never shown to students. */
  English_first?: string;
  English_last?: string;
  Sex?: string;
  /** The area in which the tutor lives. Older records have it in a list. */
  area?: string | string[];
  /** The text as it is shown, not an id. */
  Career?: string;
  Education_level?: string | null;
  Education_level_Other?: string;
  /** The year of study. */
  UniversityLevel?: string | null;
  University?: string | null;
  /** The institution's name when `University` is "Other". */
  University_Other?: string;
  Major?: string;
  Secondary_school?: string;
  /** A band, or the text for "does not apply". */
  IELTS?: string;
  subject_group?: SubjectGroup;
  Music_Tutor_Info?: MusicTutorInfo;
  Language_Tutor_Info?: LanguageTutorInfo;
  /** Older records have only ids. */
  Expected_Teach_Subject?: readonly (string | TeachSubject)[];
  Expected_teach_area?: readonly string[];
  /** Older records have the week in a list. */
  AvailableTimeSlot?: WeeklyTimeSlots | WeeklyTimeSlots[];
  TimetableUpdateDate?: number | null;
  Teach_exp?: string;
  selfIntros?: SelfIntroEntry[];
  Teach_student_level?: readonly string[];
  PriceSetting?: PriceSetting;
  /** How many more students the tutor takes, 0 to 7. */
  TeachingVacancy?: number;
  /** When `TeachingVacancy` and `isOpenApply` were last set. */
  openApplyDate?: number | null;
  /** Students may invite the tutor. */
  isOpenApply?: boolean;
  CompletedProfile?: boolean;
  /** 1 or 1.5. */
  HourPerLessonPrefer?: number;
  isCourseTutor?: boolean;
  isReadCourseFeeDetail?: boolean;
  LatestCaseApplyTime?: number;
}

/** The fields of a tutor's record that only the platform changes; `updateTutor` refuses them. */
export interface TutorCounters {
  ID?: number;
  /** Stars from 0 to 5; 0 is no rating. */
  Rank?: number;
  RankCount?: number;
  /** In milliseconds; negative when unknown. */
  ResponseTime?: number;
  TotalFavourite?: number;
  TotalSelected?: number;
  TotalMatched?: number;
  interestedValue?: number;
  TotalLessonNum?: number;
  /** The hourly price where `PriceSetting` names none. */
  expected_salary?: number;
  Tag?: TutorTag[];
  LastUpdate?: number;
  CertDetail?: CertDetail;
  VideoDetail?: IntroMedia;
  AudioDetail?: IntroMedia;
  /** In percent. */
  RenewalRate?: number;
  /** The platform's ranking number; higher comes first. */
  Priority?: number;
  /** How many more invitations the tutor may refuse. */
  CaseRejectQuote?: number;
  SignInInfo?: { tevrinPass?: number };
  isBindOrDeposit?: boolean;
  isPremiumTutor?: boolean;
}

/** A tutor's record. The server sends only fields that were asked for and have ever been set. */
export interface TutorRecord extends TutorProfile, TutorCounters {
  PremiumTutor?: PremiumTutor;
}

export type TutorField = keyof TutorRecord;

/** A row of a list of tutors. */
export interface ListedTutor extends TutorRecord {
  ID: number;
}

/** Recommended and similar tutors come with their names. */
export interface RecommendedTutor extends ListedTutor {
  Nickname?: string;
  LastLogin?: number;
}

type PremiumApplication = Omit<PremiumTutor, 'VideoDetail' | 'customedTutorTitle'>;

/** Fields to change. A list or an object replaces the whole old one. A dotted name changes a field inside an object. */
export type TutorChanges = TutorProfile & { isPremiumTutor?: false } & {
  [Field in keyof PremiumApplication as `PremiumTutor.${Field}`]?: PremiumApplication[Field];
};

export type InterestCounter = 'TotalFavourite' | 'TotalSelected' | 'TotalMatched';

export interface TutorMission {
  missionID: number;
  missionCompleted: boolean;
  /** When its reward was claimed. */
  rewardConversionTime: number | null;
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
  /** None for an anonymous comment. */
  Nickname?: string | null;
  Level?: string;
  Subject?: string | string[];
  Rank: number;
  /** Missing from older comments. */
  Rating?: TutorRating | number;
  Message: string;
  LastUpdate?: number;
}
