/*
 * Checks the load order, the exam score and the filter sheet's sorting against small made-up
 * tutors. Expected lists hold tutor IDs from top to bottom, and `ids` drops applicants whose
 * `show` is false, so one array proves both the order and what is hidden. The modules under test
 * take plain data here, so no request is made.
 */
import { expect, test } from 'vitest';
import type { ListedTutor, SubjectResults } from '@/net/records';
import {
  type Applicant,
  type ApplicantFilter,
  applyFilter,
  getPublicExamResult,
  loadOrder,
  NO_FILTER,
} from './applicantOrder';

const result = (Score: string) => ({ Score, Show: true });

/**
 * `Provide_note` sits beside the exam result on purpose: it has no `Score`, so reading the grade
 * must skip it. Without a grade the tutor has no `subject_group`.
 */
const tutor = (ID: number, grade?: string, more?: Partial<ListedTutor>): ListedTutor => ({
  ID,
  subject_group: grade ? { key: ['math'], math: { HKDSE: result(grade), Provide_note: true } } : undefined,
  ...more,
});

const ids = (applicants: Applicant[]) => applicants.filter(({ show }) => show).map(({ TID }) => TID);

test('recommended tutors come first, best grade on top, and school leavers last', () => {
  const course = { isCourseTutor: true, isReadCourseFeeDetail: true, CertDetail: { HKDSE: { status: 1 } } };
  const tutors = {
    1: tutor(1, '5**', { Education_level: 'DSE' }),
    2: tutor(2, '5**', { ...course, RenewalRate: 79 }),
    3: tutor(3),
    4: tutor(4, '3'),
    5: tutor(5, '5*', { ...course, RenewalRate: 80 }),
    6: tutor(6, '5**', { Education_level: 'HS' }),
  };
  // TID 7 has no profile and must drop out. Tutor 5 isn't in the recommended list but joins it
  // with a renewal rate of 80, while tutor 2 misses with 79. With 'instrument' among the subjects
  // grades no longer count, so 3, 4, 5, 6 keep their entry order.
  const entries = [1, 2, 3, 4, 5, 6, 7].map((TID) => ({ TID, Type: 1, recommend: [3, 4, 6].includes(TID) }));
  expect(ids(loadOrder(entries, tutors, ['math']))).toEqual([6, 5, 4, 3, 2, 1]);
  expect(ids(loadOrder(entries, tutors, ['math', 'instrument']))).toEqual([3, 4, 5, 6, 2, 1]);
});

test.each<[SubjectResults, number]>([
  [{ HKDSE: result('5**') }, 7],
  [{ HKCEE: result('5*') }, 7],
  [{ HKCEE: result('1') }, 2],
  [{ HKCEE: result('B') }, 6],
  [{ HKDSE: result('4'), HKALE: result('B') }, 6],
  [{ IB: result('U') }, 0],
])('%o scores %d', (results, score) => expect(getPublicExamResult(results)).toBe(score));

/**
 * Tutor 4 has no reply, so the price of 180 stands in for the fee and makes it the cheapest.
 */
const applicants: Applicant[] = [
  { tutor: tutor(1, '5', { Sex: 'F', Priority: 1, University: 'HKU' }), Reply: { RequestSalary: 200 } },
  { tutor: tutor(2, '5', { Sex: 'M', Priority: 2 }), Reply: { RequestSalary: 250, Provide_note: false } },
  { tutor: tutor(3, '5**', { Priority: 9, Education_level: 'HS' }), Reply: { RequestSalary: 300 } },
  { tutor: tutor(4, '5*', { Sex: 'F', University: 'Other' }) },
].map((applicant) => ({ ...applicant, TID: applicant.tutor.ID, Type: 1 }));

test.each<[Partial<ApplicantFilter>, number[]]>([
  [{}, [2, 1, 4, 3]],
  [{ feeSorting: 'asc' }, [3, 4, 1, 2]],
  [{ resultSorting: 'asc' }, [1, 2, 4, 3]],
  [{ feeSorting: 'dis', resultSorting: 'dis' }, [4, 2, 1, 3]],
  [{ gender: 'F' }, [1, 4]],
  [{ college: ['HKU'] }, [1]],
  [{ isProvideNotes: true }, [1, 4, 3]],
])('the filter %o', (filter, shown) =>
  expect(
    ids(applyFilter(applicants, { ...NO_FILTER, ...filter }, { subjects: ['math'], price: 180 })),
  ).toEqual(shown),
);
