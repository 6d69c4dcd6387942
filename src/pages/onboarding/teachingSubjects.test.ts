/*
 * Follows one list of teaching subjects while exam results are added and deleted, together with an
 * entry that has no result behind it.
 */
import { expect, it } from 'vitest';
import { chooseSubjects, removeSubject } from '@/marketplace/tutor/examRecord';
import { addExamSubjects, removeExamSubject } from './teachingSubjects';

it('follows the exam results and leaves what was chosen by hand', () => {
  const local = chooseSubjects({ key: [] }, 'HKDSE', ['math', 'chinese_overall']);
  // Math is in the record three times, but HKDSE and HKALE both map to `local`, so two math
  // entries are expected.
  const mathInThreeExams = chooseSubjects(chooseSubjects(local, 'HKALE', ['math']), 'IB', ['math']);
  const byHand = { id: 'physics', examType: 'local' };
  const math = { id: 'math', examType: 'local' };
  const others = [
    { id: 'math', examType: 'IB' },
    { id: 'chinese_overall', examType: 'local' },
  ];
  const subjects = addExamSubjects([byHand], mathInThreeExams);
  expect(subjects).toEqual([byHand, math, ...others]);

  const deleted = { exam: 'HKDSE', subject: 'math' } as const;
  // The local math entry goes although HKALE still has it; adding the remaining record below
  // appends it at the end.
  const left = removeExamSubject(subjects, deleted);
  expect(left).toEqual([byHand, ...others]);
  // Another local exam still has the subject.
  expect(addExamSubjects(left, removeSubject(mathInThreeExams, deleted))).toEqual([byHand, ...others, math]);
});
