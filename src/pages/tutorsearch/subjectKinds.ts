import { item, type ReferenceItem } from '@/data/lookup';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';

export type SubjectKind = 'local' | 'international' | 'instrument' | 'language';

/** In the order of the subject picker's tabs. */
export const SUBJECT_KINDS: readonly ReferenceItem<SubjectKind>[] = [
  item('local', 'SubjectView.local'),
  item('international', 'SubjectView.intl'),
  item('instrument', 'SubjectView.instrument'),
  item('language', 'SubjectView.language'),
];

const LEVELS: Record<SubjectKind, () => readonly ReferenceItem[]> = {
  local: () => PreLoadDataManager.getStudentLevelArray(),
  international: () => PreLoadDataManager.getInternationalStudentLevelArray(),
  instrument: () => PreLoadDataManager.getStudentMusicLevel(),
  language: () => PreLoadDataManager.getLanguageLevelData(),
};

export const levelsOf = (kind: SubjectKind): readonly ReferenceItem[] => LEVELS[kind]();

/** A level comes as a text or in a list; an empty one of either is none. */
export const readLevel = (level?: string | readonly string[] | null): string | undefined =>
  [level].flat()[0] || undefined;

export const kindOfLevel = (level?: string): SubjectKind =>
  SUBJECT_KINDS.find(({ id: kind }) => levelsOf(kind).some(({ id }) => id === level))?.id ?? 'local';

export const getSubjectMode = ([first]: readonly string[], examType?: string | null): SubjectKind => {
  if (first === 'instrument' || first === 'language') return first;
  return first && examType ? 'international' : 'local';
};
