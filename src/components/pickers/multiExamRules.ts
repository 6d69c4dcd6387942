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

/** A subject chosen for an exam system. The same subject can be chosen for several. */
export interface ExamSubjectEntry {
  readonly id: string;
  readonly examType: string;
}

const EXAM_TABS = [item('local', 'SubjectView.local'), ...INTERNATIONAL_EXAMS];

export type ExamTab = (typeof EXAM_TABS)[number];

/** The tabs for these ids, in the same order. */
export const examTabs = (ids: readonly string[]): ExamTab[] =>
  ids.flatMap((id) => EXAM_TABS.filter((tab) => tab.id === id));

/** Reads a stored choice. An id alone is a subject of the local curriculum. */
export const readEntries = (value: readonly (string | ExamSubjectEntry)[]): ExamSubjectEntry[] =>
  value.map((entry) => (typeof entry === 'string' ? { id: entry, examType: 'local' } : entry));

/** A tap on a subject. Returns the new choice, or the old one if the tap is refused. */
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

/** The only subjects offered for a quick match. */
const SPEED_DATING_SUBJECTS = new Set(['chinese_overall', 'english_overall', 'math', 'primary', 'homework']);

export interface ExamSubjectExtras extends SubjectExtras {
  /** Decides which table the local tab shows. */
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
