import type { ReferenceItem } from '@/data/lookup';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';

/** The levels that a student of these subjects can have. */
export const levelsFor = (subjects: readonly string[], examType: string): readonly ReferenceItem[] => {
  if (subjects.includes('instrument')) return PreLoadDataManager.getStudentMusicLevel();
  if (subjects.includes('language')) return PreLoadDataManager.getLanguageLevelData();
  return examType
    ? PreLoadDataManager.getInternationalStudentLevelArray()
    : PreLoadDataManager.getStudentLevelArray();
};

export const isLocalLevel = (level: string): boolean =>
  PreLoadDataManager.getStudentLevelArray().some(({ id }) => id === level);

export const isInternationalLevel = (level: string): boolean =>
  PreLoadDataManager.getInternationalStudentLevelArray().some(({ id }) => id === level);
