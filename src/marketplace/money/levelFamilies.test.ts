/*
 * Holds the table of fee rows against the real level and fee data, so that a level added there
 * without a fitting row makes a test fail.
 */
import { describe, expect, it } from 'vitest';
import { feeData } from '@/data/feeTables';
import { levelData } from '@/data/levels';
import { familyOfLevel, getLevelString, levelsOfFamily, rowOfLevel } from './levelFamilies';

/**
 * The charges for a single lesson flag of true and of false, in this order.
 */
const chargesOf = (level: string) =>
  [true, false].map((isSingle) => feeData.getPlatformCharge(level, isSingle));

describe('the table of platform charges', () => {
  // A level that shares a row must cost the same as that row, or the table would show a wrong fee
  // for it.
  it('shows every level that can be taught in a row with its own charges', () => {
    const levels = levelData.teachStudentLevelData.flatMap((group) => group.levels);
    for (const level of [...levels, 'ielts', 'other']) {
      expect(familyOfLevel(level), level).toBeDefined();
      expect(chargesOf(rowOfLevel(level)), level).toEqual(chargesOf(level));
    }
  });

  it('has a name and a charge in every row', () => {
    for (const row of Object.values(levelsOfFamily).flat()) {
      expect(getLevelString(row)).not.toBe(row);
      expect(chargesOf(row), row).not.toContain('N/A');
    }
  });
});
