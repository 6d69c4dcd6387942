/*
 * Turns a salary and its case into what a row shows: salaryLook gives the status tag and amount of
 * the folded head, salaryLines the labelled details below it. Both only compute values and
 * colours, and leave the drawing to the page. A line with an empty value is left out, while a dash
 * marks a value that is unknown but still worth a line.
 */
import { Colors } from '@/config/Colors';
import { CaseType } from '@/data/caseKinds';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { textsOf } from '@/i18n/Translations';
import { firstArea, isOnlineCase, lessonHours, type SomeCase } from '@/marketplace/case/caseRules';
import { priceOfAllText } from '@/marketplace/case/caseTexts';
import { statusColor } from '@/marketplace/money/history/transactionLooks';
import type { MatchCaseRecord, SalaryDetail } from '@/net/records';
import { inHongKong } from '@/tools/dates';
import { getFormatDollar } from '@/tools/texts';

const text = textsOf('Tab4_Tutor.TutorBankAccountSalaryRecordPage');

/**
 * Any other status reads as 'applying'.
 */
const STATUSES: Record<number, 'pending' | 'success' | 'fail'> = { 0: 'pending', 1: 'success', 101: 'fail' };
/**
 * Amounts of other statuses are grey, whatever their sign. Status 2 is coloured although its text
 * is 'applying'.
 */
const COLOURED_STATUSES = [0, 1, 2, 101];
const METHODS = ['banktransfer', 'creditcard', 'wechat', 'alipay', 'payme'] as const;

export const salaryLook = ({ Status, Amount }: SalaryDetail) => {
  const signColor = Amount < 0 ? Colors.SecondaryOrange : Colors.TitleGreen;
  return {
    status: {
      text: text(STATUSES[Status] ?? 'applying'),
      color: statusColor(Status, Colors.TagGrey),
      outline: statusColor(Status, Colors.LightGray2),
    },
    amount: (Amount < 0 ? '-' : '+') + getFormatDollar(Amount),
    amountColor: COLOURED_STATUSES.includes(Status) ? signColor : Colors.LightGray,
  };
};

/**
 * A time of 0 counts as missing, like undefined.
 */
const dateText = (time?: number) => (time ? inHongKong(time).format('DD-MM-YYYY') : '-');

/**
 * The price texts read Price, so a premium case gets the tutor's own price there. The copy leaves
 * the record itself unchanged.
 */
const termsOf = (record: MatchCaseRecord) =>
  record.CaseType === CaseType.premiumTutor ? { ...record, Price: record.TutorPrice ?? 0 } : record;

/** True if the salary is for a term before the last renewal. The record only has the price and hours of the present one. */
const isOfEarlierTerm = ({ LessonStartTime }: SalaryDetail, record: MatchCaseRecord) =>
  Boolean(record.LessonDateTimeRecord?.length) &&
  !record.LessonDateTime?.some(({ Time }) => Time === LessonStartTime);

/**
 * Without terms the price is left out, and empty parts leave no double spaces: an F4 course
 * without a place gives '中四 每小時$220', or just '中四' for an earlier term.
 */
const termsText = (record: MatchCaseRecord, terms?: SomeCase) => {
  const place = isOnlineCase(record)
    ? PreLoadDataManager.getTutorialModeOneData(record.TutorialMode1)
    : PreLoadDataManager.getAddressName(firstArea(record));
  return [PreLoadDataManager.getLevelOfCase(record.Level), place, terms && priceOfAllText(terms)]
    .filter(Boolean)
    .join(' ');
};

interface SalaryLine {
  label: string;
  /**
   * An empty string removes the line.
   */
  value: string;
  remark?: string;
}

/** The details of an unfolded row; empty when the salary belongs to no known period of lessons. */
export const salaryLines = (salary: SalaryDetail, record: MatchCaseRecord): SalaryLine[] => {
  const { LessonFinished, LessonAbsent, PenaltyAmount, PaymentMethod } = salary;
  // The start time must match a period exactly; that period also tells whether there was a trial
  // lesson.
  const period = salary.LessonPriceGroup?.find(({ LessonTime }) => LessonTime === salary.LessonStartTime);
  if (!period) return [];
  // Undefined for an earlier term, which drops both price and hours below, as the record would
  // give those of the present term.
  const terms = isOfEarlierTerm(salary, record) ? undefined : termsOf(record);
  // The number is an index into METHODS, so their order matters: 0 is 'banktransfer', 4 is
  // 'payme'. Other numbers show a dash.
  const method = typeof PaymentMethod === 'number' ? METHODS[PaymentMethod] : undefined;
  // The typeof check lets 0 finished lessons count as known. The present term also needs its hours
  // per lesson, or the line shows a dash.
  const hasLessons = typeof LessonFinished === 'number' && (!terms || terms.HourPerLesson);
  const hours = terms ? `(${lessonHours(terms)}${text('hrperc')})` : '';
  // Four lessons of 1.5 hours read '4堂(1.5小時/堂)', or '4堂' for an earlier term. A negative amount
  // such as -50 shows as $0 earned. No absences or no penalty give an empty value, so the filter
  // drops those lines.
  return [
    {
      label: text('firstDate'),
      value: dateText(salary.LessonStartTime),
      remark: period.isTrialLesson ? text('withTrial') : undefined,
    },
    { label: text('detail'), value: termsText(record, terms) },
    {
      label: text('completeLesson'),
      value: hasLessons ? `${LessonFinished}${text('cl')}${hours}` : '-',
    },
    { label: text('earntotal'), value: `$${Math.max(0, salary.Amount)}` },
    { label: text('missCourse'), value: LessonAbsent ? String(LessonAbsent) : '' },
    { label: text('penalty'), value: PenaltyAmount ? `$${PenaltyAmount}` : '' },
    { label: text('paymentDate'), value: dateText(salary.PaymentTime) },
    { label: text('paymentMethod'), value: method ? text(method) : '-' },
  ].filter(({ value }) => value);
};
