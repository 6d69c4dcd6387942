import { SUB_PAPERS } from '@/components/pickers/subjectTables';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import type { ExamResult, ExamSystem, SubjectGroup, SubjectResults } from '@/net/records';
import { EXAM_SYSTEMS, examSystems } from './examSystems';

/** Identifies one result in a record. */
export interface ResultKey {
  readonly exam: ExamSystem;
  readonly subject: string;
}

export interface ExamRow extends ResultKey {
  readonly result: ExamResult;
}

export const isSubPaper = PreLoadDataManager.isSubSubject;

const isResultOf = (row: ResultKey, { exam, subject }: ResultKey): boolean =>
  row.exam === exam && row.subject === subject;

/** All results of a record, sorted by subject. */
export const examRows = (record: SubjectGroup): ExamRow[] =>
  record.key.flatMap((subject) => {
    const results = (record[subject] ?? {}) as SubjectResults;
    return EXAM_SYSTEMS.flatMap((exam) => {
      const result = results[exam];
      return result ? [{ exam, subject, result: { ...result, Show: result.Show ?? true } }] : [];
    });
  });

export const rowsOf = (record: SubjectGroup, exam: ExamSystem): ExamRow[] =>
  examRows(record).filter((row) => row.exam === exam);

const materialOf = (record: SubjectGroup, subject: string): SubjectResults =>
  Object.fromEntries(Object.entries(record[subject] ?? {}).filter(([name]) => !(name in examSystems)));

/**
 * The record with its results replaced by these. Everything else stays, also the teaching material of the subjects
 * that remain.
 */
const recordOf = (rows: readonly ExamRow[], record: SubjectGroup): SubjectGroup => {
  const bySystem = EXAM_SYSTEMS.flatMap((exam) => rows.filter((row) => row.exam === exam));
  const replaced = examRows(record).map(({ subject }) => subject);
  const rest = Object.entries(record).filter(([name]) => !replaced.includes(name));
  const results: Record<string, SubjectResults> = {};
  for (const { exam, subject, result } of rows)
    results[subject] = { ...(results[subject] ?? materialOf(record, subject)), [exam]: result };
  return {
    isNoExamResult: false,
    ...Object.fromEntries(rest),
    key: [...new Set(bySystem.map(({ subject }) => subject))],
    ...results,
  };
};

/**
 * Adds the papers of HKDSE Chinese and English to a choice of subjects: all papers of a subject that is new, and the
 * papers that it had before of any other.
 */
const withSubPapers = (subjects: readonly string[], held: readonly string[]): string[] => {
  const papers = Object.entries(SUB_PAPERS).flatMap(([id, own]) => {
    if (!subjects.includes(id)) return [];
    return held.includes(id) ? own.filter((paper) => held.includes(paper)) : own;
  });
  return [...subjects.filter((id) => !isSubPaper(id)), ...papers];
};

/** Replaces the chosen subjects of an exam system. Subjects that remain keep their results. */
export const chooseSubjects = (
  record: SubjectGroup,
  exam: ExamSystem,
  subjects: readonly string[],
  start = (subject: string): ExamResult => ({ Score: null, ...examSystems[exam].start(subject), Show: true }),
): SubjectGroup => {
  const held = rowsOf(record, exam).map(({ subject }) => subject);
  const chosen = exam === 'HKDSE' ? withSubPapers(subjects, held) : subjects;
  const kept = examRows(record).filter((row) => row.exam !== exam || chosen.includes(row.subject));
  const added = chosen
    .map((subject) => ({ exam, subject }))
    .filter((key) => !kept.some((row) => isResultOf(row, key)))
    .map((key) => ({ ...key, result: start(key.subject) }));
  return recordOf([...kept, ...added], record);
};

export const removeSubject = (record: SubjectGroup, { exam, subject }: ResultKey): SubjectGroup =>
  chooseSubjects(
    record,
    exam,
    rowsOf(record, exam).flatMap((row) => (row.subject === subject ? [] : row.subject)),
  );

/** Changes one result: its grade, the language of the paper, the level, or whether students see it. */
export const changeResult = (
  record: SubjectGroup,
  key: ResultKey,
  change: Partial<ExamResult>,
): SubjectGroup => {
  const rows = examRows(record).map((row) =>
    isResultOf(row, key) ? { ...row, result: { ...row.result, ...change } } : row,
  );
  return recordOf(rows, record);
};

/**
 * Shows a result to students or hides it. Undefined for the last one shown of its exam system, which can't be
 * hidden.
 */
export const togglePublic = (record: SubjectGroup, key: ResultKey): SubjectGroup | undefined => {
  const shown = rowsOf(record, key.exam).filter(({ subject, result }) => result.Show && !isSubPaper(subject));
  const isShown = shown.some((row) => isResultOf(row, key));
  return isShown && shown.length === 1 ? undefined : changeResult(record, key, { Show: !isShown });
};

/** Sets or clears the statement "no results yet". Setting it deletes all results. */
export const toggleNoExam = (record: SubjectGroup): SubjectGroup =>
  record.isNoExamResult ? { ...record, isNoExamResult: false } : { key: [], isNoExamResult: true };

/** The results that still need a grade. */
export const ungradedRows = (record: SubjectGroup): ExamRow[] =>
  examRows(record).filter(
    ({ exam, subject, result }) => examSystems[exam].needsGrade && !isSubPaper(subject) && !result.Score,
  );

/**
 * True if the record can be saved: each result has the grade that it needs, or the tutor has stated that there are
 * none yet.
 */
export const isExamEdit = (record: SubjectGroup): boolean =>
  Boolean(record.isNoExamResult) || (record.key.length > 0 && ungradedRows(record).length === 0);

/** The paper that a profile lists first, before the reading paper. */
const FIRST_PAPER = 'chinese_writing';

/** A subject's result with those of its component papers. */
export interface SubjectRow extends ExamRow {
  readonly papers: readonly ExamRow[];
}

/** The subjects of one exam system, without papers: Chinese and English first, the others sorted by id. */
export const subjectRows = (rows: readonly ExamRow[]): SubjectRow[] => {
  const rank = ({ subject }: ExamRow) => (subject in SUB_PAPERS ? 0 : 1);
  const papersOf = ({ subject }: ExamRow) =>
    (SUB_PAPERS[subject] ?? [])
      .flatMap((paper) => rows.filter((row) => row.subject === paper))
      .sort((one, other) => Number(other.subject === FIRST_PAPER) - Number(one.subject === FIRST_PAPER));
  return rows
    .filter(({ subject }) => !isSubPaper(subject))
    .sort((one, other) => rank(one) - rank(other) || one.subject.localeCompare(other.subject))
    .map((row) => ({ ...row, papers: papersOf(row) }));
};

/** What a profile shows of a result besides its grade. The language subjects have nothing more. */
export const detailOf = ({ exam, subject }: ResultKey): 'Language' | 'Level' | undefined => {
  const start = examSystems[exam].start(subject);
  if (exam === 'HKDSE' && start.Language === 'English') return 'Language';
  return start.Level ? 'Level' : undefined;
};

/** Exam systems in the order of the profile and its editor. */
export const PROFILE_EXAMS: readonly ExamSystem[] = ['HKCEE', 'HKALE', 'HKDSE', 'IB', 'IGCSE', 'GCEAL'];
