/*
 * Checks the fee arithmetic: what a tutor pays for a case, the platform's percentage of each
 * lesson, what is left for the tutor, and hourly prices. The functions are pure, so the cases need
 * no setup and can run in any order. The fee tables are not replaced by stubs, so a changed charge
 * or minimum price there changes the numbers expected here.
 */
import { describe, expect, it } from 'vitest';
import {
  getPlatformCharge,
  getPlatformPercentageCharge,
  getPremiumTutorPrice,
  getTrialPremiumTutorPrice,
  getTutorFinalSalary,
  getTutorialPrice,
  getTutorPriceFromPriceSetting,
  getTutorSalary,
  getTutorSalaryPerClass,
} from './fees';

/**
 * Only the group value is compared in `fees.ts`. Whatever else a case has as its mode counts as
 * one paying student.
 */
const [ONE_TO_ONE, GROUP] = [0, 1];

describe('getTutorialPrice', () => {
  it.each([
    // level, one to one, group for each student, and both with "other" among the subjects
    ['K', 160, 100, 230, 180],
    ['P1', 170, 150, 230, 180],
    ['P2', 170, 150, 230, 180],
    ['P3', 190, 150, 230, 180],
    ['P4', 190, 150, 230, 180],
    ['P5', 210, 150, 230, 180],
    ['P6', 210, 150, 230, 180],
    ['F1', 220, 200, 230, 200],
    ['F2', 220, 200, 230, 200],
    ['F3', 230, 200, 230, 200],
    ['F4', 240, 200, 240, 200],
    ['F5', 250, 200, 250, 200],
    ['F6', 260, 200, 260, 200],
    ['U', 280, 250, 280, 250],
    ['ADULT', 280, 250, 280, 250],
    ['I5', 230, 180, 230, 180],
  ])('charges the older fixed fee of %s', (Level, single, group, singleOther, groupOther) => {
    // These types are outside `CHARGED_BY_LEVEL`, so the fee comes from `olderFee`.
    for (const CaseType of [0, 1, 3, 4]) {
      // The number of students is a text here, as the fee has to convert it before multiplying.
      // The varied subject stands second, which shows that its place in the list doesn't matter.
      const fee = (subject: string, TutorialMode2: number) =>
        getTutorialPrice({ CaseType, Level, Subject: ['math', subject], TutorialMode2, TutorialMode3: '3' });
      expect([fee('physics', ONE_TO_ONE), fee('physics', GROUP)]).toEqual([single, group * 3]);
      // With "other" a fee is at least 230, or 180 per student: P3 rises from 190 to 230, while F6
      // stays at 260.
      expect([fee('other', ONE_TO_ONE), fee('other', GROUP)]).toEqual([singleOther, groupOther * 3]);
    }
  });

  it.each([
    ['IB', 'math', 350, 250],
    ['GCEAL', 'other', 350, 250],
    ['IGCSE', 'math', 350, 250],
    ['IB', 'instrument', 230, 180],
    ['', 'language', 230, 180],
  ])('puts instruments and languages before the exam: %s, %s', (ExamType, subject, single, group) => {
    // F6 alone would cost 260, so each expected fee shows that the level was not consulted.
    const olderCase = { CaseType: 0, Level: 'F6', ExamType, Subject: [subject], TutorialMode3: 2 };
    expect(getTutorialPrice({ ...olderCase, TutorialMode2: ONE_TO_ONE })).toBe(single);
    expect(getTutorialPrice({ ...olderCase, TutorialMode2: GROUP })).toBe(group * 2);
  });

  // "other" sets a lower limit here too: K rises from 230 to 300. Groups pay per student, so 1260
  // is 3 times 420. An unknown level makes `Math.max` return NaN, which `toBe` accepts as equal to
  // NaN.
  it.each([
    ['F6', 'math', ONE_TO_ONE, 650],
    ['F6', 'math', GROUP, 1260],
    ['F6', 'other', ONE_TO_ONE, 650],
    ['K', 'math', ONE_TO_ONE, 230],
    ['K', 'other', ONE_TO_ONE, 300],
    ['K', 'other', GROUP, 750],
    ['I5', 'math', ONE_TO_ONE, 400],
    ['L4', 'instrument', ONE_TO_ONE, 500],
    ['unknown', 'other', ONE_TO_ONE, Number.NaN],
  ])('takes the platform charge of %s with %s in mode %d: %d', (Level, subject, TutorialMode2, charge) => {
    // Type 8 belongs here only because no unlock time is given; it then counts as 0.
    for (const CaseType of [2, 5, 8]) {
      expect(getTutorialPrice({ CaseType, Level, Subject: [subject], TutorialMode2, TutorialMode3: 3 })).toBe(
        charge,
      );
    }
  });

  it('takes two lessons of a customer-service case that opened late enough', () => {
    // One more than the limit in `fees.ts`. The comparison is strict, so `late - 1` is still
    // charged by level.
    const late = 1_689_045_972_210;
    const fee = (CaseType: number, TutorSideUnLockTime: number, TutorialMode2: number) =>
      getTutorialPrice({
        CaseType,
        TutorSideUnLockTime,
        TutorialMode2,
        TutorialMode3: 3,
        Level: 'F6',
        Price: 200,
        HourPerLesson: 1.5,
      });
    // A lesson is 200 × 1.5 = 300, so two cost 600, and three students pay 1800.
    expect([fee(8, late, ONE_TO_ONE), fee(8, late, GROUP)]).toEqual([600, 1800]);
    expect([fee(8, late - 1, ONE_TO_ONE), fee(5, late, ONE_TO_ONE)]).toEqual([650, 650]);
  });
});

describe('the platform’s share of a lesson', () => {
  // An unknown number of renewals gives 20 %, whereas 0 uses the percentage of the block. The
  // lesson numbers lie at the limits or one past them. Four lessons renewed twice at lesson 111
  // give 18 − 1 = 17.
  it.each([
    // lessons in the block, renewals, lesson number, percentage
    [4, undefined, 20, 20],
    [4, undefined, 21, 19.5],
    [8, null, 51, 18],
    [4, 0, 20, 18],
    [4, 0, 21, 17.5],
    [4, 0, 51, 16],
    [4, 1, 80, 18],
    [4, 1, 81, 17.5],
    [4, 2, 111, 17],
    [4, 3, 1, 15],
    [4, 4, 1, 15],
    [4, 5, 111, 10],
    [10, 0, 1, 15],
    [10, 3, 1, 15],
    [10, 5, 1, 11],
    [8, 0, 1, 11],
    [8, 3, 1, 11],
    [undefined, 0, 1, 18],
  ])('%s lessons, renewed %s times, lesson %d: %d %%', (lessons, renewals, lessonNumber, percentage) => {
    expect(getPlatformPercentageCharge(lessons, renewals, lessonNumber)).toBe(percentage);
  });

  it('comes in whole dollars, halves upward', () => {
    expect(getPlatformCharge(4, 0, 1, ONE_TO_ONE, 1, 200, 1.5)).toBe(54);
    expect(getPlatformCharge(4, 0, 1, GROUP, '3', 200, 1.5)).toBe(162);
    // 19.5 % of 300 is 58.5, which rounds to 59.
    expect(getPlatformCharge(4, undefined, 21, ONE_TO_ONE, 1, 200, 1.5)).toBe(59);
  });
});

describe('the tutor’s salary', () => {
  it('is the tuition of the lessons still to be held', () => {
    expect(getTutorSalaryPerClass(200, 1.5, GROUP, '3')).toBe(900);
    expect(getTutorSalary(200, 1.5, ONE_TO_ONE, 1, 4)).toBe(1200);
    // Three lessons remain of four: 300 × 2 students × 3.
    expect(getTutorSalary(200, 1.5, GROUP, 2, 4, 1)).toBe(1800);
    // A quick match ignores hours, students and the block: 200 × 2.
    expect(getTutorSalary(200, 1.5, GROUP, 2, 4, 0, true)).toBe(400);
  });

  it('loses the platform’s charge on each of them', () => {
    // 1200 less four charges of 54. The result is a text with one decimal.
    expect(getTutorFinalSalary(200, 1.5, ONE_TO_ONE, 1, 0, 4, 0)).toBe('984.0');
    // Lessons 20 and 21 of the tutor: 54 and, half a percent lower, 53.
    expect(getTutorFinalSalary(200, 1.5, ONE_TO_ONE, 1, 0, 4, 17, 2)).toBe('493.0');
  });
});

describe('a tutor’s hourly price', () => {
  it.each([
    [{ F2: { individual: 250 }, P1: { individual: 130 } }, 'F2', -1, 250],
    [{ F2: { individual: 250 } }, ['F2', 'P1'], -1, 250],
    [{ F2: { individual: 90 } }, 'F2', -1, 120],
    [{ P1: { individual: 300 }, P2: { individual: 180 }, P3: { group: 130 } }, 'F2', 400, 180],
    [{ P1: { individual: 300 }, P2: { individual: 350 } }, 'F2', 70, 300],
    [{ P1: { individual: 300 } }, 'F2', -1, 120],
    [{}, 'F2', 210, 210],
    [undefined, undefined, undefined, 100],
    [null, 'F2', 400, 180],
  ])('%j for %j, else %s, is %d', (priceSetting, level, fallback, price) => {
    // Group prices are never used: 130 is passed over for 180. A fallback of 70 gives way to the
    // first price found, while −1 is below every price and leaves the level's minimum. Undefined
    // settings count as empty, but null takes the level's default price.
    expect(getTutorPriceFromPriceSetting(priceSetting, level, fallback)).toBe(price);
  });

  it('passes over a level whose entry is null', () => {
    expect(getTutorPriceFromPriceSetting({ P1: null, F1: { individual: 400 } }, 'P1', 70)).toBe(400);
  });

  it('rises for premium tutors, whose trial lesson costs less', () => {
    // The text is cut to 201 before the increase: 201 × 1.2 = 241.2, rounded up to 242.
    expect([getPremiumTutorPrice(200), getPremiumTutorPrice('201.9')]).toEqual([240, 242]);
    expect(getPremiumTutorPrice(200, false)).toBe(204);
    expect([getTrialPremiumTutorPrice(375), getTrialPremiumTutorPrice(376)]).toEqual([150, 151]);
  });
});
