import { feeDiscountOf } from '@/data/feeDiscounts';
import {
  getPlatformCharge,
  getPlatformPercentageCharge,
  getTutorialPrice,
  getTutorSalaryPerClass,
} from '@/data/fees';
import { t } from '@/i18n/Translations';
import { numOfClassOf } from '@/marketplace/case/caseRules';
import { CaseStatus, type MatchCaseRecord } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { HOUR } from '@/tools/durations';
import type { ConfirmationLetterData } from './letterData';

/** The early bird's discount is higher if both sides agree within this time after the chatroom was opened. */
const RISES_FOR = 24 * HOUR;

/** The tuition of one lesson. */
export const lessonTuition = ({ price = 0, hourPerLesson = 0, caseDetail }: ConfirmationLetterData): number =>
  getTutorSalaryPerClass(price, hourPerLesson, caseDetail.TutorialMode2, caseDetail.TutorialMode3);

const PREPAID_LESSONS = 2;

/** What the student of a fixed-charge case pays at the match. */
export const prepaidTuition = (data: ConfirmationLetterData): number => PREPAID_LESSONS * lessonTuition(data);

/** What the platform charges for a case. A case that is still locked counts as unlocked now. */
export const platformFeeOf = (record: MatchCaseRecord): number =>
  getTutorialPrice({ ...record, TutorSideUnLockTime: record.TutorSideUnLockTime || serverTime() });

/** The platform's fee with the letter's fee and hours. */
export const letterPlatformFee = ({
  price = 0,
  hourPerLesson = 0,
  caseDetail,
}: ConfirmationLetterData): number =>
  platformFeeOf({ ...caseDetail, Price: price, HourPerLesson: hourPerLesson });

const discountName = ({ ApplyDiscount, ConfirmDiscount }: MatchCaseRecord) => {
  if (ApplyDiscount !== 0) return 'lastChance';
  return ConfirmDiscount === 0 ? 'earlyBird2' : 'earlyBird1';
};

export const getPresetDiscount = ({ caseDetail }: ConfirmationLetterData) => {
  const { Status, CreateTime } = caseDetail;
  const isInTime = Status < CaseStatus.awaitingPayment && serverTime() - CreateTime <= RISES_FOR;
  const record = isInTime ? { ...caseDetail, ConfirmDiscount: 0 } : caseDetail;
  const amount = feeDiscountOf(record);
  const label = amount && t(`TutorConfirmationLetterView.${discountName(record)}`, { value: `$${amount}` });
  return { amount, label: label || '' };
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

/** The platform's fee after discounts: the lessons that cover it, and the total. */
export const getFeeDetails = (data: ConfirmationLetterData, couponPrice: number) => {
  const { amount, label } = getPresetDiscount(data);
  const net = letterPlatformFee(data) - amount - Math.max(couponPrice, 0);
  return {
    split: feeSplit(net, lessonTuition(data)),
    total: `${t('TutorConfirmationLetterView.total')}$${net} ${label}${couponNote(couponPrice)}`,
  };
};

/** What the tutor earns from each lesson of a course. */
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

/** Consecutive lessons, counted from 1, from which the platform takes the same percentage. */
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
