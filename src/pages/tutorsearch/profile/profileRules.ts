import { t } from '@/i18n/Translations';
import type { TutorInfoParams } from '@/managers/routeParams/tutorsearch';
import type { SubjectRow } from '@/marketplace/tutor/examRecord';
import { mainIntro } from '@/marketplace/tutor/tutorFacts';
import type { TutorField, TutorRecord } from '@/net/records';
import { hideChineseNumber, hideEmail, hidePhoneNumber } from '@/tools/contactGuards';

export const PROFILE_FIELDS = [
  'University',
  'University_Other',
  'Major',
  'expected_salary',
  'subject_group',
  'selfIntros',
  'Rank',
  'Sex',
  'IELTS',
  'ResponseTime',
  'UniversityLevel',
  'Education_level',
  'Education_level_Other',
  'Teach_exp',
  'Expected_Teach_Subject',
  'Expected_teach_area',
  'Teach_student_level',
  'CertDetail',
  'Secondary_school',
  'VideoDetail',
  'AudioDetail',
  'TotalFavourite',
  'TotalSelected',
  'TotalMatched',
  'interestedValue',
  'TeachingVacancy',
  'openApplyDate',
  'area',
  'TimetableUpdateDate',
  'AvailableTimeSlot',
  'Music_Tutor_Info',
  'Language_Tutor_Info',
  'TotalLessonNum',
  'PriceSetting',
] as const satisfies TutorField[];

/** What a profile can show of its tutor: only the fields that it loads. */
export type ShownTutor = Pick<TutorRecord, (typeof PROFILE_FIELDS)[number]>;

/** The stored record, with the opener's fields over it. Only the counters always come from the server. */
export const withOpenersFields = (stored: TutorRecord, given: TutorRecord): TutorRecord => ({
  ...stored,
  PriceSetting: stored.PriceSetting ?? {},
  ...Object.fromEntries(
    PROFILE_FIELDS.filter((name) => given[name] && !name.startsWith('Total')).map((name) => [
      name,
      given[name],
    ]),
  ),
});

export const profileTitle = ({ exampleMode, profileType, recommendation }: TutorInfoParams): string => {
  if (exampleMode) return t('TutorInfo.bestexample');
  if (profileType === 'music') return t('TutorInfo.musicFile');
  if (profileType === 'language') return t('TutorInfo.oralFile');
  return t(recommendation ? 'TutorInfo.smartRecommendTutor' : 'TutorInfo.tutorFile');
};

export const withoutContacts = (text: string, isStrict = false): string =>
  hideChineseNumber(hideEmail(hidePhoneNumber(text, isStrict)));

/** The introduction or experience: from the application, or else from the profile of the given kind. */
export const profileText = (
  part: 'intro' | 'experience',
  tutor: ShownTutor,
  { reply, profileType = 'exam' }: TutorInfoParams,
): string => {
  const own = {
    music: tutor.Music_Tutor_Info?.[part] || t('TutorInfo.noMusicBackground'),
    language: tutor.Language_Tutor_Info?.[part] || t('TutorInfo.noOralBackground'),
    exam: mainIntro(Array.isArray(tutor.selfIntros) ? tutor.selfIntros : [], part) || t('TutorInfo.nointro'),
  };
  return withoutContacts(reply?.selfIntro?.[part] || own[profileType]);
};

/** Adds each subject to the column that has fewer lines so far. */
export const inTwoColumns = (subjects: readonly SubjectRow[]): [SubjectRow[], SubjectRow[]] => {
  const lines = (column: SubjectRow[]) => column.reduce((sum, { papers }) => sum + 1 + papers.length, 0);
  const [left, right]: [SubjectRow[], SubjectRow[]] = [[], []];
  for (const subject of subjects) (lines(left) <= lines(right) ? left : right).push(subject);
  return [left, right];
};

/** The share of comments with this many whole stars, from 0 to 1. */
export const shareOfStars = (comments: readonly { Rank?: number }[], stars: number): number =>
  comments.filter(({ Rank = 0 }) => Math.floor(Rank) === stars).length / (comments.length || 1);
