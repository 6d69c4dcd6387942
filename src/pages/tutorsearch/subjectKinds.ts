/*
 * Links each kind of subject to its levels, and works back from a level or from chosen subjects to
 * a kind, with 'local' as the fallback.
 */
import { SUBJECT_TABS, type SubjectTab } from '@/components/pickers/subjectRules';
import type { ReferenceItem } from '@/data/lookup';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';

export type SubjectKind = SubjectTab;

/**
 * Functions rather than arrays, so that each call asks PreLoadDataManager again instead of keeping
 * what it held when this module loaded.
 */
const LEVELS: Record<SubjectKind, () => readonly ReferenceItem[]> = {
  local: () => PreLoadDataManager.getStudentLevelArray(),
  international: () => PreLoadDataManager.getInternationalStudentLevelArray(),
  instrument: () => PreLoadDataManager.getStudentMusicLevel(),
  language: () => PreLoadDataManager.getLanguageLevelData(),
};

/** Levels that premium tutors don't teach. */
const NOT_PREMIUM = ['K', 'U', 'ADULT'];

export const isTaught = (level: string, isPremium: boolean): boolean =>
  !isPremium || !NOT_PREMIUM.includes(level);

export const levelsOf = (kind: SubjectKind, isPremium = false): readonly ReferenceItem[] =>
  LEVELS[kind]().filter(({ id }) => isTaught(id, isPremium));

/** The level from a text or a list; undefined if it is empty. */
export const readLevel = (level?: string | readonly string[] | null): string | undefined =>
  [level].flat()[0] || undefined;

/**
 * Searches the unfiltered lists, as isPremium stays false. A level found under two kinds goes to
 * the earlier tab.
 */
export const kindOfLevel = (level?: string): SubjectKind =>
  SUBJECT_TABS.find(({ id: kind }) => levelsOf(kind).some(({ id }) => id === level))?.id ?? 'local';

/**
 * The first subject alone decides: ['language'] stays 'language' even with an examType.
 */
export const getSubjectMode = ([first]: readonly string[], examType?: string | null): SubjectKind => {
  if (first === 'instrument' || first === 'language') return first;
  return first && examType ? 'international' : 'local';
};
