import { item } from '@/data/lookup';
import { INTERNATIONAL_EXAMS } from '@/data/subjects';
import type { PickerOutcome, PickerSection } from './picker';
import {
  limitRefusal,
  localRows,
  type SubjectExtras,
  type SubjectTables,
  sectionsByType,
} from './subjectRules';

/** A subject picked under an exam system; the same subject may be picked under several. */
export interface ExamSubjectEntry {
  readonly id: string;
  readonly examType: string;
}

const EXAM_TABS = [item('local', 'SubjectView.local'), ...INTERNATIONAL_EXAMS];

export type ExamTab = (typeof EXAM_TABS)[number];

/** The tabs that a screen asks for, in its order. */
export const examTabs = (ids: readonly string[]): ExamTab[] =>
  ids.flatMap((id) => EXAM_TABS.filter((tab) => tab.id === id));

/** A selection as records hold it, where a bare id is a local subject. */
export const readEntries = (value: readonly (string | ExamSubjectEntry)[]): ExamSubjectEntry[] =>
  value.map((entry) => (typeof entry === 'string' ? { id: entry, examType: 'local' } : entry));

/** The screen hands on the selection after every tap, also a refused one. */
export const tapExamSubject = (
  entries: readonly ExamSubjectEntry[],
  tapped: ExamSubjectEntry,
  limit?: number,
): PickerOutcome<readonly ExamSubjectEntry[]> => {
  const place = entries.findLastIndex(
    (entry) => entry.id === tapped.id && entry.examType === tapped.examType,
  );
  if (place >= 0) return { state: entries.filter((_, index) => index !== place) };
  const toast = limitRefusal(entries.length, limit);
  return toast ? { state: entries, toast } : { state: [...entries, tapped] };
};

/** The only subjects of the quick-match view. */
const SPEED_DATING_SUBJECTS = new Set(['chinese_overall', 'english_overall', 'math', 'primary', 'homework']);

export interface ExamSubjectExtras extends SubjectExtras {
  /** Chooses the table of the local tab. */
  readonly examType?: string;
  readonly speedDating?: boolean;
}

export const examSubjectSections = (
  entries: readonly ExamSubjectEntry[],
  tab: ExamTab['id'],
  tables: SubjectTables,
  extras: ExamSubjectExtras = {},
): PickerSection[] => {
  const rows = tab === 'local' ? localRows(tables, extras.examType ?? '', extras) : tables[tab];
  const offered = extras.speedDating
    ? rows.filter(({ id, type }) => type === 'core' && SPEED_DATING_SUBJECTS.has(id))
    : rows;
  return sectionsByType(offered, (id) => entries.some((entry) => entry.id === id && entry.examType === tab));
};
