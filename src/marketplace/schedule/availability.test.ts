/*
 * Follows cells of the availability grid through repeated taps and checks both the state shown and
 * the ranges stored, including what a tap must leave alone.
 */
import { describe, expect, it } from 'vitest';
import type { WeeklyTimeSlots } from '@/net/records';
import { cellState, readWeek, toggleSelected } from './availability';
import { isEmptyWeek } from './week';

const MONDAY = 1;

/**
 * Each tap works on the result of the one before. A range prints as "1000,1130", and `trim` drops
 * the space that an empty day leaves behind the state.
 */
const mondayAfterTaps = (start: WeeklyTimeSlots, taps: number): string[] => {
  let week = start;
  return Array.from({ length: taps }, () => {
    week = toggleSelected(week, MONDAY, 'morning');
    return `${cellState(week, MONDAY, 'morning')} ${week[MONDAY]?.join(' ')}`.trim();
  });
};

describe('the availability grid', () => {
  it('takes a cell through its halves and the whole back to empty', () => {
    expect(mondayAfterTaps(readWeek(), 4)).toEqual([
      'upperHalfSelected 1000,1130',
      'lowerHalfSelected 1130,1300',
      'selected 1000,1300',
      'unSelected',
    ]);
  });

  // The first tap adds 1130,1300 beside 1030,1200, the second replaces both with 1000,1300, and
  // the third removes that. The other two ranges outlast all three taps.
  it('keeps ranges that no cell shows, and those of other periods', () => {
    const week: WeeklyTimeSlots = {
      1: [
        [900, 1200],
        [1300, 1600],
        [1030, 1200],
      ],
    };
    expect(mondayAfterTaps(week, 3)).toEqual([
      'lowerHalfSelected 900,1200 1300,1600 1030,1200 1130,1300',
      'selected 900,1200 1300,1600 1000,1300',
      'unSelected 900,1200 1300,1600',
    ]);
  });

  // A second `readWeek()` must still be empty, so the tap may not write into a shared default week
  // either.
  it('fills in the days that a stored week lacks, and leaves that week as it was', () => {
    const stored = {};
    const week = toggleSelected(stored, 6, 'night');
    expect(week).toEqual({ ...readWeek(), 6: [[1900, 2030]] });
    expect([stored, readWeek(), week].map(isEmptyWeek)).toEqual([true, true, false]);
  });
});
