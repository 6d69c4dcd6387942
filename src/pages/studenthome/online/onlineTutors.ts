import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { examRows } from '@/marketplace/tutor/examRecord';
import { getMajor, getUniversity, teachSubjects } from '@/marketplace/tutor/tutorFacts';
import { createUniqueID } from '@/net/ask';
import type { TutorRecord } from '@/net/records';
import { requests } from '@/net/requests';
import type { TutorSearch } from '@/net/requests/tutor';

const CORE_SUBJECTS = ['chinese_overall', 'english_overall', 'math'];

export const onlineTutorsRequest = (search: TutorSearch) =>
  requests.getOnlineTutorInfoList({ ...search, UniqueID: `getSpeedDatingTutorList_${createUniqueID()}` });

/** True when the tutor has a grade in a core subject. Only the first exam with that subject counts. */
export const hasCoreScore = ({ subject_group }: TutorRecord): boolean => {
  const rows = subject_group?.key ? examRows(subject_group) : [];
  return CORE_SUBJECTS.some((core) => rows.find(({ subject }) => subject === core)?.result.Score);
};

export const studyLine = (tutor: TutorRecord): string =>
  [getUniversity(tutor), getMajor(tutor)].filter(Boolean).join(' | ');

export const subjectHashtags = ({ Expected_Teach_Subject }: TutorRecord): string => {
  const names = teachSubjects(Expected_Teach_Subject).map(({ id }) =>
    PreLoadDataManager.getSubjectShortName(id),
  );
  return [...new Set(names)]
    .filter(Boolean)
    .map((name) => `#${name}`)
    .join(' ');
};

/** The subjects of a search, with their exam system. */
export interface SearchedSubjects {
  subject: string[];
  examType?: string | null;
}

/** What this tutor teaches of the last search, so that the profile and a new case start with it. */
export const searchedAndTaught = (
  tutor: TutorRecord,
  { subject = [], examType }: { subject?: string | string[]; examType?: string | null },
): SearchedSubjects => {
  const taught = teachSubjects(tutor.Expected_Teach_Subject).filter(
    (one) => one.examType === (examType || 'local'),
  );
  const both = [subject].flat().filter((id) => taught.some((one) => one.id === id));
  return both.length > 0 ? { subject: both, examType } : { subject: [] };
};

export const areasOfDistricts = (districts: readonly string[]): string[] =>
  districts.flatMap((name) => PreLoadDataManager.getDistrictListByDistrictName(name).map(({ id }) => id));
