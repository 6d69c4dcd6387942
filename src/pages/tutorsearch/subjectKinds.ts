import { SUBJECT_TABS, type SubjectTab } from '@/components/pickers/subjectRules';
import type { ReferenceItem } from '@/data/lookup';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';

export type SubjectKind = SubjectTab;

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
  SUBJECT_TABS.find(({ id: kind }) => levelsOf(kind).some(({ id }) => id === level))?.id ?? 'local';

/** A school's subjects, as opposed to an instrument or a language. */
export const isSchoolKind = (kind: SubjectKind): boolean => kind === 'local' || kind === 'international';

export const getSubjectMode = ([first]: readonly string[], examType?: string | null): SubjectKind => {
  if (first === 'instrument' || first === 'language') return first;
  return first && examType ? 'international' : 'local';
};
