import { toWholeNumber } from '@/tools/texts';
import { CaseType, LessonMode } from './caseKinds';
import { feeData, isInternationalExam } from './feeTables';
import { lookup } from './lookup';

type NumberOrText = number | string | null | undefined;
type Count = number | null | undefined;

/** The fields of a case record on which its fee depends. */
export interface PricedCase {
  CaseType?: number;
  Level?: unknown;
  Subject?: readonly string[] | null;
  ExamType?: string | null;
  /** A `LessonMode`. */
  TutorialMode2?: NumberOrText;
  /** The number of students of a group. */
  TutorialMode3?: NumberOrText;
  Price?: number;
  HourPerLesson?: number;
  TutorSideUnLockTime?: number;
}

/** A tutor's hourly prices by level. */
export type PriceSetting = Readonly<Record<string, { individual?: number; group?: number } | null>>;

/** All prices that a tutor has set, whatever the level, one-to-one and in a group. */
export const pricesIn = (priceSetting?: PriceSetting | null): number[] =>
  Object.values(priceSetting ?? {})
    .flatMap((pair) => [pair?.individual, pair?.group])
    .flatMap((price) => price || []);

const isGroup = (tutorialMode2: NumberOrText) => Number(tutorialMode2) === LessonMode.group;

/** By how many students a fee per student is multiplied. */
const payers = (tutorialMode2: NumberOrText, tutorialMode3: NumberOrText) =>
  isGroup(tutorialMode2) ? Number(tutorialMode3) : 1;

/** The tuition of one lesson. */
export const getTutorSalaryPerClass = (
  price: number,
  hours: number,
  tutorialMode2: NumberOrText,
  tutorialMode3: NumberOrText,
): number => price * hours * payers(tutorialMode2, tutorialMode3);

/** The running price that means "no price found yet". */
const NO_PRICE_YET = 70;

/** By how much a search for English raises the hourly price of each tutor. */
const ENGLISH_SURCHARGE = 30;

export const englishSurcharge = (subjects: readonly string[]): number =>
  subjects.includes('english_overall') ? ENGLISH_SURCHARGE : 0;

const lowestIndividualPrice = (priceSetting: PriceSetting, fallbackPrice: number): number =>
  Object.values(priceSetting)
    .map((prices) => prices?.individual)
    .reduce<number>(
      (lowest, price) => (price && (price < lowest || lowest === NO_PRICE_YET) ? price : lowest),
      fallbackPrice,
    );

/**
 * The tutor's hourly one-to-one price for a level, or for the first of several levels. A level without a price costs
 * what the tutor's cheapest one does. The price is never below the level's minimum.
 */
export const getTutorPriceFromPriceSetting = (
  priceSetting: PriceSetting | null = {},
  levels: string | readonly string[] = '',
  fallbackPrice = -1,
): number => {
  const [level = ''] = [levels].flat();
  const price = priceSetting
    ? priceSetting[level]?.individual || lowestIndividualPrice(priceSetting, fallbackPrice)
    : feeData.getLevelDefaultPrice(level, true);
  return Math.max(price, feeData.getLevelMinPrice(level, true));
};

/**
 * For these kinds of case the platform's fee is the `charge` of the level in `feeTables.ts`. Other cases have the
 * older fixed fees.
 */
export const CHARGED_BY_LEVEL: number[] = [CaseType.olderFixedCharge, CaseType.fixedCharge, CaseType.manual];

/** Cases matched by customer service cost the tuition of two lessons if the tutor unlocked them after this time. */
const TWO_LESSONS_FEE_SINCE = 1_689_045_972_209;

/** The older fixed fees; for groups, per student. */
const INTERNATIONAL_EXAM_FEES = { single: 350, group: 250 };
const OTHER_FEES = { single: 230, group: 180 };
const LEVEL_FEES = [
  { id: 'K', single: 160, group: 100 },
  { id: 'P1', single: 170, group: 150 },
  { id: 'P2', single: 170, group: 150 },
  { id: 'P3', single: 190, group: 150 },
  { id: 'P4', single: 190, group: 150 },
  { id: 'P5', single: 210, group: 150 },
  { id: 'P6', single: 210, group: 150 },
  { id: 'F1', single: 220, group: 200 },
  { id: 'F2', single: 220, group: 200 },
  { id: 'F3', single: 230, group: 200 },
  { id: 'F4', single: 240, group: 200 },
  { id: 'F5', single: 250, group: 200 },
  { id: 'F6', single: 260, group: 200 },
  { id: 'U', single: 280, group: 250 },
  { id: 'ADULT', single: 280, group: 250 },
];

export const olderFee = ({ Level, Subject, ExamType, TutorialMode2 }: PricedCase): number => {
  const mode = isGroup(TutorialMode2) ? 'group' : 'single';
  if (Subject?.includes('instrument') || Subject?.includes('language')) return OTHER_FEES[mode];
  if (isInternationalExam(ExamType)) return INTERNATIONAL_EXAM_FEES[mode];
  const levelFee = lookup(LEVEL_FEES, Level, mode, OTHER_FEES[mode]);
  return Subject?.includes('other') ? Math.max(levelFee, OTHER_FEES[mode]) : levelFee;
};

/** The level's platform charge; NaN for a level without one. */
const levelCharge = ({ Level, Subject, TutorialMode2 }: PricedCase): number => {
  const chargeOf = (level: unknown) => Number(feeData.getPlatformCharge(level, !isGroup(TutorialMode2)));
  return Subject?.includes('other') ? Math.max(chargeOf(Level), chargeOf('other')) : chargeOf(Level);
};

/** The platform's fee that a tutor pays for a case. */
export const getTutorialPrice = (pricedCase: PricedCase): number => {
  const {
    CaseType: type = CaseType.ordinary,
    TutorialMode2,
    TutorialMode3,
    TutorSideUnLockTime = 0,
  } = pricedCase;
  if (type === CaseType.manual && TutorSideUnLockTime > TWO_LESSONS_FEE_SINCE) {
    const { Price, HourPerLesson } = pricedCase;
    return 2 * getTutorSalaryPerClass(Number(Price), Number(HourPerLesson), TutorialMode2, TutorialMode3);
  }
  const fee = CHARGED_BY_LEVEL.includes(type) ? levelCharge(pricedCase) : olderFee(pricedCase);
  return fee * payers(TutorialMode2, TutorialMode3);
};

/** Courses are paid in blocks of lessons. This is the number of lessons in a block if the case doesn't say it. */
export const LESSONS_IN_BLOCK = 4;

/**
 * The platform's percentages by the number of lessons in a block (`id`): for a course renewed up to twice, up to four
 * times, and more often.
 */
const PERCENTAGES: readonly { id: number; percentages: readonly [number, number, number] }[] = [
  { id: 4, percentages: [18, 15, 11] },
  { id: 10, percentages: [15, 15, 11] },
];
const PERCENTAGE_WITHOUT_COUNT = 20;

const basePercentage = (numOfClass: number, renewals: number): number => {
  const [upToTwice, upToFourTimes, moreOften] = lookup(PERCENTAGES, numOfClass, 'percentages', [11, 11, 11]);
  if (renewals > 4) return moreOften;
  return renewals > 2 ? upToFourTimes : upToTwice;
};

/** By how many percentage points the platform's share is lower for a tutor who has given many lessons. */
const experienceDiscount = (renewals: number, lessonNumber: number): number => {
  const [some, many, discountForMany] = renewals > 0 ? [80, 110, 1] : [20, 50, 2];
  if (lessonNumber > many) return discountForMany;
  return lessonNumber > some ? 0.5 : 0;
};

/**
 * The percentage of a lesson's tuition that the platform takes. `lessonNumber` counts all lessons of the tutor, from
 * 1.
 */
export const getPlatformPercentageCharge = (
  numOfClass: Count,
  continuedCaseCount: Count,
  lessonNumber: number,
): number => {
  const percentage =
    continuedCaseCount == null
      ? PERCENTAGE_WITHOUT_COUNT
      : basePercentage(numOfClass ?? LESSONS_IN_BLOCK, continuedCaseCount);
  return percentage - experienceDiscount(continuedCaseCount ?? 0, lessonNumber);
};

/** The platform's share of one lesson's tuition, in dollars. */
export const getPlatformCharge = (
  numOfClass: Count,
  continuedCaseCount: Count,
  lessonNumber: number,
  tutorialMode2: NumberOrText,
  tutorialMode3: NumberOrText,
  price: number,
  hours: number,
): number => {
  const tuition = getTutorSalaryPerClass(price, hours, tutorialMode2, tutorialMode3);
  return Math.round(
    (tuition * getPlatformPercentageCharge(numOfClass, continuedCaseCount, lessonNumber)) / 100,
  );
};

/**
 * The tuition of the remaining lessons of a block. A quick match is two lessons, and its `price` is that of a lesson.
 */
export const getTutorSalary = (
  price: number,
  hours: number,
  tutorialMode2: NumberOrText,
  tutorialMode3: NumberOrText,
  numOfClass: Count,
  lessonsHeld = 0,
  isQuickMatch = false,
): number =>
  isQuickMatch
    ? price * 2
    : getTutorSalaryPerClass(price, hours, tutorialMode2, tutorialMode3) *
      ((numOfClass ?? LESSONS_IN_BLOCK) - lessonsHeld);

/** What the tutor earns with the remaining lessons of a block after the platform's share, with one decimal. */
export const getTutorFinalSalary = (
  price: number,
  hours: number,
  tutorialMode2: NumberOrText,
  tutorialMode3: NumberOrText,
  continuedCaseCount: Count,
  numOfClass: Count,
  totalLessons: number,
  firstLesson = 0,
): string => {
  const salary = getTutorSalary(price, hours, tutorialMode2, tutorialMode3, numOfClass, firstLesson);
  let charges = 0;
  for (let lesson = firstLesson; lesson < (numOfClass ?? LESSONS_IN_BLOCK); lesson++) {
    charges += getPlatformCharge(
      numOfClass,
      continuedCaseCount,
      totalLessons + lesson + 1,
      tutorialMode2,
      tutorialMode3,
      price,
      hours,
    );
  }
  return (salary - charges).toFixed(1);
};

/** The hourly price of a premium tutor. It is 15% lower if `isFullPrice` is false. */
export const getPremiumTutorPrice = (price: number | string, isFullPrice = true): number => {
  const premiumPrice = toWholeNumber(price) * 1.2;
  return Math.ceil(isFullPrice ? premiumPrice : premiumPrice * 0.85);
};

/** The price of a premium tutor's trial lesson. */
export const getTrialPremiumTutorPrice = (tuition: number): number => Math.ceil((tuition * 0.8) / 2);
