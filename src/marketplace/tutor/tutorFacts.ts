import { englishSurcharge, getPremiumTutorPrice, getTutorPriceFromPriceSetting } from '@/data/fees';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import type {
  CertDetail,
  CertKey,
  IntroMedia,
  SelfIntroEntry,
  TeachSubject,
  TutorRecord,
} from '@/net/records';
import { AppStatusManager } from '@/session/AppStatusManager';
import { type ExamRow, examRows } from './examRecord';

const VERIFIED = 1;
export const UNDER_REVIEW = 2;

/** The name of the tutor's institution; empty when there is none. */
export const institutionName = ({ University, University_Other }: TutorRecord): string => {
  if (University === 'Other') return University_Other ?? '';
  return University ? PreLoadDataManager.getUniversitySchoolData(University) : '';
};

/** The tutor's institution, or without one the schooling so far. */
export const getUniversity = (tutor: TutorRecord): string => {
  const institution = institutionName(tutor);
  if (institution) return institution;
  if (tutor.Education_level === 'HS') return t('Tab2_Student.RowItemTutorInfo.secondary');
  return tutor.Education_level === 'DSE' ? t('Tab2_Student.RowItemTutorInfo.grad') : '';
};

export const getMajor = ({ Major, Education_level }: TutorRecord): string =>
  Education_level === 'HS' ? '' : (Major ?? '');

export const schoolLine = (tutor: TutorRecord): string =>
  [getUniversity(tutor), getMajor(tutor)].filter(Boolean).join(' ');

/** How many students have shown interest. Negative counts are ignored. */
export const interestedCount = (tutor: TutorRecord): number =>
  [tutor.interestedValue, tutor.TotalFavourite, tutor.TotalMatched, tutor.TotalSelected].reduce<number>(
    (sum, count) => sum + Math.max(0, count ?? 0),
    0,
  );

/** The level for which a price is wanted, and the subjects if a search is for some. */
export interface PriceFilter {
  level?: string | readonly string[] | null;
  subject?: readonly string[] | null;
}

/**
 * The tutor's hourly price as a list or a profile shows it, without a filter for the student's own level. Certified
 * tutors have prices of their own in the search for such tutors.
 */
export const getTutorPrice = (tutor: TutorRecord, filter?: PriceFilter, isPremium = false): number => {
  const level = filter ? filter.level : AppStatusManager.getStudentLevel();
  const { PriceSetting = {} } = (isPremium ? tutor.PremiumTutor : tutor) ?? {};
  const price = getTutorPriceFromPriceSetting(PriceSetting, level ?? '', tutor.expected_salary || -1);
  return (isPremium ? getPremiumTutorPrice(price) : price) + englishSurcharge(filter?.subject ?? []);
};

/**
 * The text of the last introduction that is marked as default and has one. Without such, that of the first
 * introduction.
 */
export const mainIntro = (
  intros: readonly SelfIntroEntry[] = [],
  part: 'intro' | 'experience' = 'intro',
): string => (intros.findLast((entry) => entry.isDefault && entry[part]) ?? intros[0])?.[part] ?? '';

export const livingArea = ({ area }: TutorRecord): string | undefined => [area].flat()[0];

/** The subjects that a tutor teaches. Older records have only ids, which are subjects of the local curriculum. */
export const teachSubjects = (subjects: TutorRecord['Expected_Teach_Subject'] = []): TeachSubject[] =>
  subjects.map((subject) => (typeof subject === 'string' ? { id: subject, examType: 'local' } : subject));

/** The tutor's IELTS band, if there is one. */
export const ieltsBand = ({ IELTS }: TutorRecord): string | undefined =>
  IELTS && IELTS !== t('PreLoadDataManager.ieltsLevelData.notsuit') ? IELTS : undefined;

/** The results that students may see. */
export const publicResults = ({ subject_group }: TutorRecord): ExamRow[] =>
  subject_group?.key ? examRows(subject_group).filter(({ result }) => result.Score && result.Show) : [];

/** The address of a sample video or recording, if students may see it. */
export const offeredMedia = (media?: IntroMedia): string | undefined =>
  media?.status === VERIFIED && media.show ? media.url : undefined;

export const isCertVerified = (certs: CertDetail | undefined, key: CertKey): boolean =>
  certs?.[key]?.status === VERIFIED;

export const isNameVerified = (certs?: CertDetail): boolean => certs?.NameStatus?.englishName === VERIFIED;

/** A school's name in the app's language. A school that isn't in the table keeps its name. */
export const translateSecondarySchool = (name = ''): string => {
  const isEnglish = AppStatusManager.getLanguage() === 'en';
  const [from, to] = isEnglish
    ? (['chineseName', 'englishName'] as const)
    : (['englishName', 'chineseName'] as const);
  return PreLoadDataManager.getSecondarySchoolData().find((school) => school[from] === name)?.[to] ?? name;
};

/**
 * The name of a subject that a tutor teaches, or "". Older records have only ids, some of which are in no exam system;
 * they are looked up among the lessons.
 */
export const teachSubjectName = (subject: TeachSubject | string): string => {
  const name =
    typeof subject === 'string'
      ? PreLoadDataManager.getLessonSubjectTitle(subject)
      : PreLoadDataManager.getSubjectNameInternational(
          { Subject: [subject.id], ExamType: subject.examType },
          0,
        );
  return name?.trim() ?? '';
};

/** The keys of the certificates for a tutor's first and second instrument and language. */
export const SKILL_CERTS = {
  music: ['Music_Instrument', 'Music_Instrument_II'],
  language: ['Language', 'Language_II'],
} as const;

/** The years of study to choose from at this level of education. */
export const studyYearsOf = (level?: string | null) =>
  level === 'HS' ? PreLoadDataManager.getHighSchoolLevelData() : PreLoadDataManager.getUnvisityLevelData();
