import type { ExamSubjectEntry } from '@/components/pickers/multiExamRules';
import { examRows, isSubPaper, type ResultKey } from '@/marketplace/tutor/examRecord';
import { examSystems } from '@/marketplace/tutor/examSystems';
import type { SubjectGroup } from '@/net/records';

/** The subject that a tutor with this result can teach. All Hong Kong exams belong to the local curriculum. */
const subjectOf = ({ exam, subject }: ResultKey): ExamSubjectEntry => ({
  id: subject,
  examType: examSystems[exam].isInternational ? exam : 'local',
});

const isSame = (one: ExamSubjectEntry, other: ExamSubjectEntry): boolean =>
  one.id === other.id && one.examType === other.examType;

export const removeEntry = (
  subjects: readonly ExamSubjectEntry[],
  removed: ExamSubjectEntry,
): ExamSubjectEntry[] => subjects.filter((entry) => !isSame(entry, removed));

/** Adds the subject of each result, unless it is in the list already. */
export const addExamSubjects = (
  subjects: readonly ExamSubjectEntry[],
  record: SubjectGroup,
): ExamSubjectEntry[] => {
  const all = [
    ...subjects,
    ...examRows(record)
      .filter(({ subject }) => !isSubPaper(subject))
      .map(subjectOf),
  ];
  return all.filter((entry, index) => all.findIndex((other) => isSame(other, entry)) === index);
};

/** Removes the subject of a result that was deleted. */
export const removeExamSubject = (
  subjects: readonly ExamSubjectEntry[],
  result: ResultKey,
): ExamSubjectEntry[] => removeEntry(subjects, subjectOf(result));
