import { getPremiumTutorPrice, getTutorPriceFromPriceSetting } from '@/data/fees';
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
const ENGLISH_SURCHARGE = 30;

/** The name of the tutor's institution; empty when there is none. */
export const institutionName = ({ University, University_Other }: TutorRecord): string => {
  if (University === 'Other') return University_Other ?? '';
  return University ? PreLoadDataManager.getUniversitySchoolData(University) : '';
};

/** The institution, or else how far a tutor has come at school. */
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

/** How many students showed interest. A count below 0 is none. */
export const interestedCount = (tutor: TutorRecord): number =>
  [tutor.interestedValue, tutor.TotalFavourite, tutor.TotalMatched, tutor.TotalSelected].reduce<number>(
    (sum, count) => sum + Math.max(0, count ?? 0),
    0,
  );

/** What of a search decides the price. */
export interface PriceFilter {
  level?: string | readonly string[];
  subject?: string | readonly string[];
}

/** The hourly price for the level searched, or for the student's own; -1 when there is none. */
export const getTutorPrice = (tutor: TutorRecord, filter?: PriceFilter, isPremium = false): number => {
  const level = filter ? filter.level : AppStatusManager.getStudentLevel();
  const prices = (isPremium ? tutor.PremiumTutor : tutor)?.PriceSetting;
  const base = getTutorPriceFromPriceSetting(prices, level, tutor.expected_salary || -1);
  if (!(base > 0)) return -1;
  const isEnglish = Array.isArray(filter?.subject) && filter.subject.includes('english_overall');
  return (isPremium ? getPremiumTutorPrice(base) : base) + (isEnglish ? ENGLISH_SURCHARGE : 0);
};

/** The text of the last default introduction that has one, or else of the first. */
export const mainIntro = (
  intros: readonly SelfIntroEntry[] = [],
  part: 'intro' | 'experience' = 'intro',
): string => (intros.findLast((entry) => entry.isDefault && entry[part]) ?? intros[0])?.[part] ?? '';

export const livingArea = ({ area }: TutorRecord): string | undefined => [area].flat()[0];

/** The subjects taught; the bare ids of older records are local ones. */
export const teachSubjects = (subjects: TutorRecord['Expected_Teach_Subject'] = []): TeachSubject[] =>
  subjects.map((subject) => (typeof subject === 'string' ? { id: subject, examType: 'local' } : subject));

/** The IELTS band, when the tutor has one. */
export const ieltsBand = ({ IELTS }: TutorRecord): string | undefined =>
  IELTS && IELTS !== t('PreLoadDataManager.ieltsLevelData.notsuit') ? IELTS : undefined;

/** The results that students may see. */
export const publicResults = ({ subject_group }: TutorRecord): ExamRow[] =>
  subject_group?.key ? examRows(subject_group).filter(({ result }) => result.Score && result.Show) : [];

/** The address of a sample video or recording, once the platform lets students have it. */
export const offeredMedia = (media?: IntroMedia): string | undefined =>
  media?.status === VERIFIED && media.show ? media.url : undefined;

export const isCertVerified = (certs: CertDetail | undefined, key: CertKey): boolean =>
  certs?.[key]?.status === VERIFIED;

export const isNameVerified = (certs?: CertDetail): boolean => certs?.NameStatus?.englishName === VERIFIED;

/** A school's name in the app's language; one that the table lacks stays as it is. */
export const translateSecondarySchool = (name = ''): string => {
  const isEnglish = AppStatusManager.getLanguage() === 'en';
  const [from, to] = isEnglish
    ? (['chineseName', 'englishName'] as const)
    : (['englishName', 'chineseName'] as const);
  return PreLoadDataManager.getSecondarySchoolData().find((school) => school[from] === name)?.[to] ?? name;
};

/** The bare ids of older records are named like lessons, some of which no exam system knows. Empty without a name. */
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

/** The certificates of a tutor's first and second instrument, and language. */
export const SKILL_CERTS = {
  music: ['Music_Instrument', 'Music_Instrument_II'],
  language: ['Language', 'Language_II'],
} as const;

/** The years that a tutor of this education level can be in. */
export const studyYearsOf = (level?: string | null) =>
  level === 'HS' ? PreLoadDataManager.getHighSchoolLevelData() : PreLoadDataManager.getUnvisityLevelData();
