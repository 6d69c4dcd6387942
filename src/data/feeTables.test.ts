/*
 * Pins down which fee table and row answer a query, and what comes back when there is none: null
 * for the flexible fees, the 'other' row for default and minimum prices, 'N/A' for the platform
 * charge. It also checks the labels of the fee categories, where exam type, group mode, level and
 * subjects compete.
 */
import { describe, expect, it } from 'vitest';
import { feeData as data } from './feeTables';

const ENGLISH = ['english_overall'];

describe('getFlexibleSalary', () => {
  // Case type 1 switches math to the short-term table, but English keeps its own table. F2 in the
  // category 'international' falls to the row 'other', while I5 keeps its own row. The case type
  // `true` counts as 1, hence the short-term range from 100 to 300. The null results are levels
  // that the chosen table doesn't have.
  it.each([
    ['F2', undefined, 0, ['math'], [180, 260]],
    ['F2', undefined, 0, ENGLISH, [200, 300]],
    ['F2', undefined, 1, ['math'], [150, 220]],
    ['F2', undefined, 1, ENGLISH, [200, 300]],
    ['F2', 'international', 0, undefined, [140, 300]],
    ['F2', 'international', true, undefined, [100, 300]],
    ['I5', 'international', 0, undefined, [180, 230]],
    ['L3', 'instrument', 0, undefined, [140, 300]],
    ['L3', undefined, 0, undefined, [240, 270]],
    ['primary', 'language', 0, undefined, [220, 270]],
    ['I13', undefined, 1, undefined, null],
    ['U', undefined, 0, ENGLISH, null],
  ] as const)('suggests for %s, %s, case type %s, %j: %j', (level, category, caseType, subjects, range) => {
    expect(data.getFlexibleSalary(level, 'default', false, category, caseType, subjects)).toEqual(range);
  });

  it('gives the other fields, and no charge for short-term courses', () => {
    expect(data.getFlexibleSalary('U', 'min', false, null, 1)).toBe(200);
    expect(data.getFlexibleSalary('U', 'min', true, null, 1)).toBe(170);
    expect(data.getFlexibleSalary('F6', 'charge', true)).toBe(420);
    expect(data.getFlexibleSalary('F6', 'charge', true, null, 1)).toBeNull();
  });
});

describe('prices of a level', () => {
  // 'U' has no English row, so its price for English comes from the general table: 170 in a group.
  // An unknown level starts at the 140 of 'other'.
  it.each([
    ['F2', true, undefined, 180],
    ['F2', true, ENGLISH, 200],
    ['U', false, undefined, 170],
    ['U', false, ENGLISH, 170],
    ['ADULT', true, ENGLISH, 230],
    ['ielts', true, undefined, 240],
    ['unknown', true, undefined, 140],
    ['unknown', true, ENGLISH, 140],
  ])('starts %s (one to one: %s, %j) at %d', (level, isOneToOne, subjects, price) => {
    expect(data.getLevelDefaultPrice(level, isOneToOne, subjects)).toBe(price);
  });

  it.each([
    ['F6', 150, 130],
    ['advanced', 300, 250],
    ['unknown', 100, 100],
  ])('allows no less for %s than %d one to one and %d in a group', (level, single, group) => {
    expect([data.getLevelMinPrice(level, true), data.getLevelMinPrice(level, false)]).toEqual([
      single,
      group,
    ]);
  });

  // Unlike the prices above, a level without a row has no fallback here, as 'instrument' shows.
  it.each([
    ['K', 230, 150],
    ['F6', 650, 420],
    ['I13', 630, 400],
    ['L8above', 800, 500],
    ['other', 300, 250],
    ['instrument', 'N/A', 'N/A'],
  ])('charges tutors for %s %s one to one and %s in a group', (level, single, group) => {
    expect([data.getPlatformCharge(level, true), data.getPlatformCharge(level, false)]).toEqual([
      single,
      group,
    ]);
  });
});

describe('getPriceGroupString', () => {
  const [ONE_TO_ONE, GROUP] = [0, 1];

  // F3 and F5 differ with the subject 'other' because only the category of F3 has a special label
  // for it. With IGCSE neither the level nor the subject matters.
  it.each([
    ['', ['math'], 'K', ONE_TO_ONE, '幼稚園'],
    ['', ['math'], 'P3', ONE_TO_ONE, '小一至小三'],
    ['', ['math'], 'P4', ONE_TO_ONE, '小四至小六'],
    ['', ['math'], 'F3', ONE_TO_ONE, '中一至中三'],
    ['', ['other'], 'F3', ONE_TO_ONE, '其他[包括語言、樂器等]'],
    ['', ['other'], 'F5', ONE_TO_ONE, '中四至中七'],
    [null, null, 'ADULT', ONE_TO_ONE, '大專以上(包括成人)'],
    ['IGCSE', ['other'], 'F1', ONE_TO_ONE, '國際試'],
    ['', ['instrument'], 'L3', ONE_TO_ONE, undefined],
    ['', ['math'], 'I5', ONE_TO_ONE, undefined],
    ['IB', ['math'], 'I5', GROUP, '小組[大專以上、成人、國際試]'],
    ['', ['other'], 'U', GROUP, '小組[大專以上、成人、國際試]'],
    ['', ['math'], 'P6', GROUP, '小組(幼稚園、小學)'],
    ['', ['other'], 'P6', GROUP, '小組其他[包括語言、樂器等]'],
    ['', ['other'], 'F6', GROUP, '小組補習[中學]'],
  ])('exam "%s", subjects %j, level %s, mode %d: %s', (examType, subjects, level, mode, label) => {
    expect(data.getPriceGroupString(examType, subjects, level, mode)).toBe(label);
  });
});
