/*
 * Checks whether a level's id occurs in a list of levels.
 */
import { levelsFor } from '@/data/levels';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';

export const isLevelFor = (level: string, subjects: readonly string[], examType: string): boolean =>
  levelsFor(subjects, examType).some(({ id }) => id === level);

/**
 * Looks in the preloaded list, whatever the subjects.
 */
export const isLocalLevel = (level: string): boolean =>
  PreLoadDataManager.getStudentLevelArray().some(({ id }) => id === level);
