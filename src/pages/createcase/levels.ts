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

export const isLevelFor = (level: string, subjects: readonly string[], examType: string): boolean =>
  levelsFor(subjects, examType).some(({ id }) => id === level);

export const isLocalLevel = (level: string): boolean =>
  PreLoadDataManager.getStudentLevelArray().some(({ id }) => id === level);
