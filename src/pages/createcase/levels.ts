import { levelsFor } from '@/data/levels';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';

/** Nobody who takes IELTS is asked for a school year: it stands as a level of its own. */
export const levelAfter = (subjects: readonly string[], level: string): string =>
  subjects.includes('ielts') ? 'ielts' : level;

export const isLevelFor = (level: string, subjects: readonly string[], examType: string): boolean =>
  subjects.includes('ielts')
    ? level === 'ielts'
    : levelsFor(subjects, examType).some(({ id }) => id === level);

export const isLocalLevel = (level: string): boolean =>
  PreLoadDataManager.getStudentLevelArray().some(({ id }) => id === level);
