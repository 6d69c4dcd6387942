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

/** The level from a text or a list; undefined if it is empty. */
export const readLevel = (level?: string | readonly string[] | null): string | undefined =>
  [level].flat()[0] || undefined;

export const kindOfLevel = (level?: string): SubjectKind =>
  SUBJECT_TABS.find(({ id: kind }) => levelsOf(kind).some(({ id }) => id === level))?.id ?? 'local';

/** True for school subjects, false for instruments and languages. */
export const isSchoolKind = (kind: SubjectKind): boolean => kind === 'local' || kind === 'international';

export const getSubjectMode = ([first]: readonly string[], examType?: string | null): SubjectKind => {
  if (first === 'instrument' || first === 'language') return first;
  return first && examType ? 'international' : 'local';
};
