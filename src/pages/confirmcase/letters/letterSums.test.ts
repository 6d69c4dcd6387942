/*
 * Checks the sums, texts and coupon rules behind the letters by calling the functions directly,
 * without rendering anything. The cases share a builder for a letter with a tuition of $300 a
 * lesson, and each one overrides just the fields it is about. Expected texts are compared in full,
 * so a change to a Chinese translation can break these cases as well as a change to a sum.
 */
import { describe, expect, it } from 'vitest';
import type { Coupon, MatchCaseRecord } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { HOUR } from '@/tools/durations';
import { lessonAt } from '../arrangement/lessonArrangement';
import { fitsCase } from './couponRules';
import { timeText } from './lessonTexts';
import {
  earnings,
  feeSplit,
  getFeeDetails,
  getPresetDiscount,
  percentageRuns,
  prepaidTuition,
} from './letterSums';

/**
 * The price of 200 times 1.5 hours gives the $300 on which the expected sums rest. The fields in
 * `record` come last and replace the defaults of the case, not the letter's price or hours.
 */
const letter = (record: Partial<MatchCaseRecord>) => ({
  price: 200,
  hourPerLesson: 1.5,
  lessonGroup: [1, 2, 3, 4].map(lessonAt),
  caseDetail: { Status: 0, CreateTime: 0, TutorialMode2: 0, ...record } as MatchCaseRecord,
});

describe("the tutor's letter", () => {
  // With `ApplyDiscount` 0 the amount is 30 at 23 hours but 20 at 25 hours, or at 23 hours once
  // the status is 3. A `ConfirmDiscount` of 0 keeps the 30 even after 99 hours. A case of type 0
  // or one without `ApplyDiscount` gets nothing.
  it.each<[Partial<MatchCaseRecord>, number, number]>([
    [{ ApplyDiscount: 0, ConfirmDiscount: 0 }, 99, 30],
    [{ ApplyDiscount: 0 }, 23, 30],
    [{ ApplyDiscount: 0 }, 25, 20],
    [{ ApplyDiscount: 0, Status: 3 }, 23, 20],
    [{ ApplyDiscount: 3 }, 1, 50],
    [{ ApplyDiscount: 0, CaseType: 0 }, 1, 0],
    [{}, 1, 0],
  ])('takes from %o, read %i hours after the opening, $%i', (record, age, amount) => {
    // The creation time is counted back from the server's clock at the moment of the test.
    // `record` is spread last so that a row can replace the case type 5.
    const data = letter({ CaseType: 5, CreateTime: serverTime() - age * HOUR, ...record });
    expect(getPresetDiscount(data).amount).toBe(amount);
  });

  // A fee of 420 takes the first lesson's 300 whole and 120 of the second. A negative fee, a
  // tuition of 0 or a fee that isn't a number gives an empty text.
  it.each([
    [420, 300, '$300(第1堂) + $120(第2堂部分)'],
    [600, 300, '$300(第1堂) + $300(第2堂)'],
    [-20, 300, ''],
    [420, 0, ''],
    [Number.NaN, 300, ''],
  ])('splits a fee of %d over lessons of %d', (fee, tuition, split) => {
    expect(feeSplit(fee, tuition)).toBe(split);
  });

  it('asks for two lessons in advance', () => {
    expect(prepaidTuition(letter({}))).toBe(600);
    // Two lessons of 300 for each of three students: 2 × 300 × 3 = 1800.
    expect(prepaidTuition(letter({ TutorialMode2: 1, TutorialMode3: 3 }))).toBe(1800);
  });

  it("takes the discount and the coupon off the fee at the letter's own price", () => {
    // The case's price of 999 must not count. The fee is 600, less 10 is 590, and a coupon of 50
    // brings it to 540. A coupon price of -1 takes nothing off and adds no note.
    const data = letter({ CaseType: 8, Price: 999, ApplyDiscount: 1 });
    expect(getFeeDetails(data, 50).total).toBe('總計: $540 (已使用最後機會減$10)(使用現金券減$50)');
    expect(getFeeDetails(data, -1).total).toBe('總計: $590 (已使用最後機會減$10)');
  });

  it("lowers a course's share from the tutor's 21st lesson", () => {
    // After 18 lessons the course starts with the tutor's 19th, so its third lesson is the 21st.
    // The tutor keeps 300 less 20%, which is 240, and then 300 less 19.5%, which is 241.5 and
    // shown as 241.
    expect(earnings(letter({ NumOfClass: 4 }), 18)).toEqual([240, 240, 241, 241]);
    expect(percentageRuns({}, 18)).toEqual([
      { from: 1, to: 2, percentage: 20 },
      { from: 3, to: 4, percentage: 19.5 },
    ]);
  });

  it('writes noon as 12 and midnight as 0', () => {
    // The offset +08:00 fixes each moment in Hong Kong time, so the result doesn't depend on the
    // time zone of the machine.
    const times = ['12:05', '00:30', '18:00'].map((time) => timeText(Date.parse(`2024-06-10T${time}+08:00`)));
    expect(times).toEqual(['下午12:05', '上午0:30', '下午6:00']);
  });

  // A coupon without limits fits, and one with limits has to match in both type and level. The row
  // with type 0 on both sides shows that equal types aren't enough, because a coupon for type 0 is
  // refused. Status 1 fails although nothing else limits the coupon.
  it.each<[Partial<Coupon>, number, boolean]>([
    [{}, 5, true],
    [{ CaseType: 5, StudentLevel: ['P3'] }, 5, true],
    [{ CaseType: 4 }, 5, false],
    [{ CaseType: 7 }, 5, false],
    [{ CaseType: 0 }, 0, false],
    [{ StudentLevel: ['P1', 'P2'] }, 5, false],
    [{ Status: 1 }, 5, false],
  ])('offers the coupon %o for a P3 case of type %i: %s', (limits, CaseType, fits) => {
    expect(fitsCase({ Code: 'A', Status: 0, ...limits } as Coupon, { CaseType, Level: 'P3' })).toBe(fits);
  });
});
