/*
 * Decides in which order a case's applicants appear and which of them are shown. `loadOrder` joins
 * the entries with the tutors' profiles and gives the first order, `applyFilter` sorts such a list
 * again and marks who is hidden, and `inOrderOf` brings back an order seen earlier. They go
 * through `sortedBy`, a stable sort on a copy, so the caller's array is left alone and ties keep
 * the order they came in. That stability matters when the steps are chained: the earlier order
 * decides between equals.
 */
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { isSkill } from '@/data/subjects';
import type { ListedTutor, SubjectResults, TutorApplicationEntry } from '@/net/records';

/** An entry of a case's `TutorIDList` with the tutor's profile. `recommend` is also set for a proven course tutor. */
export interface Applicant extends TutorApplicationEntry {
  tutor: ListedTutor;
}

export type Sorting = 'none' | 'asc' | 'dis';

export interface ApplicantFilter {
  feeSorting: Sorting;
  resultSorting: Sorting;
  college: readonly string[];
  gender: 'Both' | 'M' | 'F';
  isProvideNotes: boolean;
  isProvideExercise: boolean;
  isProvidePastPaper: boolean;
}

export const NO_FILTER: ApplicantFilter = {
  feeSorting: 'none',
  resultSorting: 'none',
  college: [],
  gender: 'Both',
  isProvideNotes: false,
  isProvideExercise: false,
  isProvidePastPaper: false,
};

const VERIFIED = 1;
const PROVEN_RENEWAL_RATE = 80;
const BEST_SCORE = 7;
/**
 * One ranking across exam systems, best first, used for the load order. The index is the rank, so
 * moving a grade here moves tutors in the list.
 */
const GRADE_ORDER = ['5**', '5*', 'A*', 'A', 'B', '9', '8.5', '8', '7.5', '7', '6', '5', '4'];

const { hkdseGradeData, hkaleGradeData, hkceeGradeData, ibGradeData, gcealGradeData, igcseGradeData } =
  PreLoadDataManager;

/**
 * HKCEE is listed twice because its grades may be letters or levels; a grade found in either list
 * counts.
 */
const SCALES = [
  ['HKDSE', hkdseGradeData],
  ['HKALE', hkaleGradeData],
  ['HKCEE', hkaleGradeData],
  ['HKCEE', hkceeGradeData],
  ['IB', ibGradeData],
  ['GCEAL', gcealGradeData],
  ['IGCSE', igcseGradeData],
] as const;

/**
 * `subject_group` also holds the array `key` next to the results by subject, so arrays are ruled
 * out.
 */
const isResults = (held: NonNullable<ListedTutor['subject_group']>[string]): held is SubjectResults =>
  typeof held === 'object' && !Array.isArray(held);

const resultsIn = ({ subject_group }: ListedTutor, subject = ''): SubjectResults => {
  // A subject that is absent, or holds something other than results, reads as an empty object,
  // which callers score as no grade.
  const held = subject_group?.[subject];
  return (isResults(held) && held) || {};
};

/**
 * Needs both flags, at least one certificate with the verified status and a renewal rate of 80 or
 * more; a missing rate counts as 0.
 */
const showCourseTutorTag = (tutor: ListedTutor): boolean =>
  Boolean(tutor.isCourseTutor && tutor.isReadCourseFeeDetail) &&
  Object.values(tutor.CertDetail ?? {}).some((cert) => cert?.status === VERIFIED) &&
  (tutor.RenewalRate ?? 0) >= PROVEN_RENEWAL_RATE;

/**
 * Gives 1 or 0, so it serves directly as a sort key that puts these tutors last, or first when
 * negated.
 */
const endsAtSchool = ({ tutor }: Applicant): number =>
  Number(['HS', 'DSE'].includes(tutor.Education_level ?? ''));

/** A grade that `GRADE_ORDER` lacks comes after those in it, and a tutor without a result comes last. */
const gradePosition = (results: SubjectResults): number => {
  // Takes the last value with a score, in the order of the object's properties, and passes over
  // values such as `Provide_note`. '5**' gives 0, '3' gives 13 and no grade 14.
  const grade = Object.values(results).findLast((result) => result?.Score)?.Score;
  if (!grade) return GRADE_ORDER.length + 1;
  return GRADE_ORDER.includes(grade) ? GRADE_ORDER.indexOf(grade) : GRADE_ORDER.length;
};

export const getPublicExamResult = (results: SubjectResults): number =>
  Math.max(
    ...SCALES.map(([system, grades]) => {
      // The best place on a scale scores 7 and each later place one less: 'B', second on the HKALE
      // scale, gives 6. The highest score among the systems wins.
      const place = grades.indexOf(results[system]?.Score ?? '');
      return place < 0 ? 0 : BEST_SCORE - place;
    }),
  );

/**
 * Adds up the best score in each subject, so 7 in one and 6 in another make 13. A subject without
 * results adds 0.
 */
const getResultPriority = (tutor: ListedTutor, subjects: readonly string[]): number =>
  subjects.reduce((sum, subject) => sum + getPublicExamResult(resultsIn(tutor, subject)), 0);

/**
 * A lower number puts an applicant nearer the top. Negate the value to sort downwards; a key that
 * is equal for two applicants leaves them to the next key.
 */
type Key = (applicant: Applicant) => number;

/** Smallest first by each key in turn; equals keep their order. */
const sortedBy = (applicants: readonly Applicant[], ...keys: Key[]): Applicant[] =>
  [...applicants].sort((a, b) => keys.map((key) => key(a) - key(b)).find(Boolean) ?? 0);

/** Recommended tutors come first, by grade, then the others, and last those whose education ends at school. */
export const loadOrder = (
  entries: readonly TutorApplicationEntry[],
  tutors: Record<number, ListedTutor>,
  subjects: readonly string[],
): Applicant[] => {
  // An entry whose tutor has no profile is dropped, so `tutor` can be relied on afterwards.
  const applicants = entries.flatMap((entry) => {
    const tutor = tutors[entry.TID];
    return tutor
      ? [{ ...entry, tutor, show: true, recommend: entry.recommend || showCourseTutorTag(tutor) }]
      : [];
  });
  // Exam grades say nothing about a skill, so one skill among the subjects makes this key 0
  // throughout. Otherwise the first subject alone counts.
  const grade: Key = ({ tutor }) =>
    subjects.some(isSkill) ? 0 : gradePosition(resultsIn(tutor, subjects[0]));
  // The second key means a grade for some and a school flag for others. This works because the
  // first key has already parted the two groups, so the values are compared within one group.
  return sortedBy(
    applicants,
    ({ recommend }) => Number(!recommend),
    (applicant) => (applicant.recommend ? grade(applicant) : endsAtSchool(applicant)),
  );
};

/**
 * Tutors who gave no answer about notes, exercises or past papers pass; an explicit false is what
 * hides them.
 */
const passes = ({ tutor, Reply }: Applicant, filter: ApplicantFilter): boolean =>
  (filter.gender === 'Both' || tutor.Sex === filter.gender) &&
  (filter.college.length === 0 || filter.college.includes(tutor.University ?? '')) &&
  !(filter.isProvideNotes && Reply?.Provide_note === false) &&
  !(filter.isProvideExercise && Reply?.Provide_exes === false) &&
  !(filter.isProvidePastPaper && Reply?.Provide_pp === false);

/** Sorts by the filter and sets each `show`. A tutor who asks no fee counts with the case's `price`. */
export const applyFilter = (
  applicants: readonly Applicant[],
  filter: ApplicantFilter,
  { subjects, price }: { subjects: readonly string[]; price: number },
): Applicant[] => {
  // 0 turns a key into the same value for everyone, which switches it off, and -1 reverses it.
  const sign = { none: 0, asc: 1, dis: -1 };
  // `||` rather than `??` makes a fee of 0 count as no fee too.
  const fee: Key = ({ Reply }) => sign[filter.feeSorting] * (Reply?.RequestSalary || price);
  const score: Key = ({ tutor }) => sign[filter.resultSorting] * getResultPriority(tutor, subjects);
  // By result, school leavers come last and the fee settles ties. By fee alone they come first,
  // and with no sorting they come last with the highest `Priority` on top.
  const keys = (): Key[] => {
    if (filter.resultSorting !== 'none') return [endsAtSchool, score, fee];
    if (filter.feeSorting !== 'none') return [(applicant) => -endsAtSchool(applicant), fee];
    return [endsAtSchool, ({ tutor }) => -(tutor.Priority ?? 0)];
  };
  // Hidden applicants stay in the list with `show` false, so their place is still known when the
  // next filter is confirmed.
  return sortedBy(applicants, ...keys()).map((applicant) => ({
    ...applicant,
    show: passes(applicant, filter),
  }));
};

/** Keeps the order of `tutorIds`; applicants who aren't in it follow. */
export const inOrderOf = (tutorIds: readonly number[], applicants: readonly Applicant[]): Applicant[] =>
  sortedBy(applicants, ({ TID }) => (tutorIds.includes(TID) ? tutorIds.indexOf(TID) : tutorIds.length));
