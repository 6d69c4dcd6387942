/*
 * Sorts levels into four tables of platform fees and names their rows. A level is first turned
 * into its row by `rowOfLevel`, and its family is the one whose list holds that row.
 */
import { levelData } from '@/data/levels';
import { t } from '@/i18n/Translations';
import { numbered } from '@/tools/lists';

export const LEVEL_FAMILIES = ['local', 'international', 'music', 'language'] as const;

export type LevelFamily = (typeof LEVEL_FAMILIES)[number];

/** The rows in each table of platform fees. */
export const levelsOfFamily: Record<LevelFamily, readonly string[]> = {
  local: ['K', ...numbered('P', 1, 6), ...numbered('F', 1, 6), 'U', 'ielts', 'other'],
  international: ['PG', ...numbered('I', 0, 13)],
  music: ['none', ...numbered('L', 2, 8), 'L8above'],
  language: ['primary', 'intermediate', 'advanced'],
};

/**
 * Levels without a row of their own, each with the row that stands for it.
 */
const SHARED_ROWS: Record<string, string> = { ADULT: 'U', L1: 'none' };

/** The row with the fee of a level. Some levels share one. */
export const rowOfLevel = (level: string): string => SHARED_ROWS[level] ?? level;

/**
 * Example: L1 becomes the row `none`, which is in `music`. A level in no list gives undefined.
 */
export const familyOfLevel = (level: string): LevelFamily | undefined =>
  LEVEL_FAMILIES.find((family) => levelsOfFamily[family].includes(rowOfLevel(level)));

/**
 * Expects a row, so pass a level through `rowOfLevel` first.
 */
export const getLevelString = (row: string): string => {
  if (row === 'U' || row === 'none' || row === 'other') return t(`TutorFixedPriceDetailView.level_${row}`);
  return row === 'ielts' ? 'IELTS' : levelData.getStudentLevel(row, true);
};
