import type { SelfIntroEntry, TutorRecord } from '@/net/records';
import type { ProfileType } from '@/tools/subjects';
import type { PageKey } from './common';
import type { PostedCase } from './createcase';

/** One tutor of a run of recommendations. */
export interface RunTutor {
  ID: number;
  Nickname?: string;
  LastLogin?: number;
}

/** The fields of a tutor's record among these win over the stored ones, as in a preview of unsaved edits. */
export interface TutorInfoParams extends TutorRecord {
  /** Shown at once; fetched when it is missing. */
  tutorName?: string;
  profileType?: ProfileType;
  from?: string;

  /** Brings the bar from which a tutor who was searched for is contacted. */
  shopping?: boolean;
  /** Adds similar tutors. */
  showRecommend?: boolean;
  subject?: readonly string[] | null;
  level?: string | null;
  examType?: string | null;
  otherValue?: string | null;
  address?: readonly string[];
  musicMode?: boolean;
  music_expected_salary?: number;
  languageMode?: boolean;

  /** Brings the bar on which an applicant of the case `CID` is picked or hidden. */
  caseSelection?: boolean;
  CID?: number;
  caseType?: number;
  go_back_key?: PageKey;
  /** What the tutor wrote in the application. */
  reply?: { request?: string; selfIntro?: SelfIntroEntry | null } | null;

  /** Brings the bar that steps through `allTutorInfo`, the tutors recommended for the case `data`. */
  recommendation?: boolean;
  allTutorInfo?: readonly RunTutor[];
  currentIdx?: number;
  data?: PostedCase;
  /** The first profile of the run. */
  back_key?: PageKey;

  /** A tutor looks at the own profile. */
  tutorPreview?: boolean;
  exampleMode?: boolean;
}

export interface SearchCaseParams {
  /** 1 searches the certified tutors. */
  tutorType?: number;
  /** Any text gives the page the title of the certified tutors' search. */
  title?: string;
  passSubjectId?: string | readonly string[];
  examType?: string | null;
  otherValue?: string | null;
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
