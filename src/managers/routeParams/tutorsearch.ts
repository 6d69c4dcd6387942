import type { SelfIntroEntry, TutorRecord } from '@/net/records';
import type { ProfileType } from '@/tools/subjects';
import type { PageKey } from './common';
import type { PostedCase } from './createcase';

/** One of several recommended tutors whose profiles the student goes through. */
export interface RunTutor {
  ID: number;
  Nickname?: string;
  LastLogin?: number;
}

/** A field of the tutor's record given here is shown instead of the stored one, as in a preview of unsaved edits. */
export interface TutorInfoParams extends TutorRecord {
  /** The tutor's name. If it is missing, the page loads it. */
  tutorName?: string;
  profileType?: ProfileType;
  from?: string;

  /** Shows the bar for contacting a tutor who was found by a search. */
  shopping?: boolean;
  /** Shows similar tutors below the profile. */
  showRecommend?: boolean;
  subject?: readonly string[] | null;
  level?: string | null;
  examType?: string | null;
  otherValue?: string | null;
  address?: readonly string[];
  musicMode?: boolean;
  languageMode?: boolean;

  /** Shows the bar for choosing or hiding an applicant of the case `CID`. */
  caseSelection?: boolean;
  CID?: number;
  caseType?: number;
  go_back_key?: PageKey;
  /** What the tutor wrote in the application. */
  reply?: { request?: string; selfIntro?: SelfIntroEntry | null } | null;

  /** Shows the bar that leads through `allTutorInfo`, the tutors recommended for the case `data`. */
  recommendation?: boolean;
  allTutorInfo?: readonly RunTutor[];
  currentIdx?: number;
  data?: PostedCase;
  /** The first of these tutors' profiles. */
  back_key?: PageKey;

  /** True when tutors look at their own profile. */
  tutorPreview?: boolean;
  exampleMode?: boolean;
}

export interface SearchCaseParams {
  /** With 1 certified tutors are searched. */
  tutorType?: number;
  /** With any text here the page has the title for searching certified tutors. */
  title?: string;
  passSubjectId?: string | readonly string[];
  examType?: string | null;
  otherValue?: string | null;
  /** The level of the student for whom a tutor is searched. Without it, the logged-in student's own. */
  level?: string | null;
  /** Only these tutors are searched. */
  IDList?: readonly number[];
  from?: string;
}

export type TutorSearchRoutes = {
  TutorInfoRecommend: TutorInfoParams | undefined;
  TutorInfoExample: TutorInfoParams | undefined;
  TutorMusicInfo: TutorInfoParams | undefined;
  TutorLanguageInfo: TutorInfoParams | undefined;
  TutorInfo: TutorInfoParams | undefined;
  SearchCase: SearchCaseParams | undefined;
};
