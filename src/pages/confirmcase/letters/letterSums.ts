import {
  getPlatformCharge,
  getPlatformPercentageCharge,
  getTutorialPrice,
  getTutorSalaryPerClass,
} from '@/data/fees';
import { t } from '@/i18n/Translations';
import { numOfClassOf } from '@/marketplace/case/caseRules';
import { CaseStatus, type MatchCaseRecord } from '@/net/records';
import { now } from '@/platform/clock';
import { HOUR } from '@/tools/durations';
import type { ConfirmationLetterData } from './letterData';

const EARLY_BIRD_TIME = 24 * HOUR;
const LAST_CHANCE_AMOUNTS: Record<number, number> = { 1: 10, 2: 20, 3: 50 };

/** The tuition of one lesson. */
export const lessonTuition = ({ price = 0, hourPerLesson = 0, caseDetail }: ConfirmationLetterData): number =>
  getTutorSalaryPerClass(price, hourPerLesson, caseDetail.TutorialMode2, caseDetail.TutorialMode3);

/** What the platform takes for a case; one that is still locked counts as unlocked now. */
export const platformFeeOf = (record: MatchCaseRecord): number =>
  getTutorialPrice({ ...record, TutorSideUnLockTime: record.TutorSideUnLockTime || now() });

/** The same, at the fee and hours of the letter. */
export const letterPlatformFee = ({
  price = 0,
  hourPerLesson = 0,
  caseDetail,
}: ConfirmationLetterData): number =>
  platformFeeOf({ ...caseDetail, Price: price, HourPerLesson: hourPerLesson });

type Discounted = Pick<MatchCaseRecord, 'ApplyDiscount' | 'ConfirmDiscount' | 'Status' | 'CreateTime'>;

const discount = (name: 'earlyBird1' | 'earlyBird2' | 'lastChance', amount: number) => ({
  amount,
  label: t(`TutorConfirmationLetterView.${name}`, { value: `$${amount}` }),
});

export const getPresetDiscount = ({ ApplyDiscount, ConfirmDiscount, Status, CreateTime }: Discounted) => {
  if (ApplyDiscount === 0) {
    const isInTime = Status < CaseStatus.awaitingPayment && now() - CreateTime <= EARLY_BIRD_TIME;
    return ConfirmDiscount === 0 || isInTime ? discount('earlyBird2', 30) : discount('earlyBird1', 20);
  }
  const amount = LAST_CHANCE_AMOUNTS[ApplyDiscount ?? 0];
  return amount ? discount('lastChance', amount) : { amount: 0, label: '' };
};

/** Which lessons' tuition covers a fee, such as "$300(第1堂) + $120(第2堂部分)". */
export const feeSplit = (fee: number, tuition: number): string =>
  Array.from({ length: tuition > 0 ? Math.ceil(fee / tuition) : 0 }, (_, paid) => {
    const value = Math.min(tuition, fee - paid * tuition);
    const part = value < tuition ? 'partOfLesson' : 'wholeLesson';
    return t(`TutorConfirmationLetterView.${part}`, { value: `$${value}`, lesson: paid + 1 });
  }).join(' + ');

export const couponNote = (couponPrice: number): string =>
  couponPrice > 0 ? `(${t('TutorConfirmationLetterView.use')}$${couponPrice})` : '';

/** The fee after its discounts: how the lessons cover it, and its sum. */
export const getFeeDetails = (data: ConfirmationLetterData, couponPrice: number) => {
  const { amount, label } = getPresetDiscount(data.caseDetail);
  const net = letterPlatformFee(data) - amount - Math.max(couponPrice, 0);
  return {
    split: feeSplit(net, lessonTuition(data)),
    total: `${t('TutorConfirmationLetterView.total')}$${net} ${label}${couponNote(couponPrice)}`,
  };
};

/** What is left to the tutor of each lesson of a course. */
export const earnings = (data: ConfirmationLetterData, lessonsTaught: number): number[] => {
  const { price = 0, hourPerLesson = 0, lessonGroup = [] } = data;
  const { NumOfClass, ContinuedCaseCount, TutorialMode2, TutorialMode3 } = data.caseDetail;
  const chargeOf = (lesson: number) =>
    getPlatformCharge(
      NumOfClass,
      ContinuedCaseCount,
      lesson,
      TutorialMode2,
      TutorialMode3,
      price,
      hourPerLesson,
    );
  return lessonGroup.map((_, place) => lessonTuition(data) - chargeOf(lessonsTaught + place + 1));
};

/** Lessons in a row, counted from 1, of which the platform takes the same percentage. */
export interface PercentageRun {
  from: number;
  to: number;
  percentage: number;
}

export const percentageRuns = (
  course: Partial<Pick<MatchCaseRecord, 'NumOfClass' | 'ContinuedCaseCount'>>,
  lessonsTaught: number,
): PercentageRun[] => {
  const runs: PercentageRun[] = [];
  const count = numOfClassOf(course);
  for (let lesson = 1; lesson <= count; lesson++) {
    const percentage = getPlatformPercentageCharge(count, course.ContinuedCaseCount, lessonsTaught + lesson);
    const last = runs.at(-1);
    if (last?.percentage === percentage) last.to = lesson;
    else runs.push({ from: lesson, to: lesson, percentage });
  }
  return runs;
};
