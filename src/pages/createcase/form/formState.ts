/*
 * Holds the answers of the one-page form as a plain object, with the rules for changing them.
 * startForm builds it from the route's parameters; the with functions take a form and return a new
 * one, adjusting the answers that depend on the changed one. Fees are worked out from priceFacts,
 * so what the price rules see is gathered in one place. Before sending, refusalOf names the first
 * problem, and draftOf translates the answers into the fields of a draft.
 */
import { LessonMode, LessonPlace, TimeMode } from '@/data/caseKinds';
import type { PriceSetting } from '@/data/fees';
import { isInternationalExam } from '@/data/feeTables';
import type { TranslationKey } from '@/i18n/Translations';
import type { NewCaseParams } from '@/managers/routeParams/createcase';
import { isEmptyWeek } from '@/marketplace/schedule/week';
import type { CaseDraft, ChargeMode, LessonSchedule, WeeklyTimeSlots } from '@/net/records';
import type { MapRegion } from '@/platform/mapService';
import type { CaseAddress } from '@/session/lastAddress';
import { type FormValues, givenSubjects, listOf } from '../draft';
import { hoursAt, SUGGESTED_HOURS } from '../hours';
import { isLocalLevel } from '../levels';
import {
  type FeeRange,
  getDefaultPriceValue,
  getMinimumPriceValue,
  type PriceFacts,
  raiseRange,
  suggestedRange,
} from '../price/priceRules';
import { asksFullTime, wantedSex } from '../specialRequests';
import { hasSkill } from '../subjects';

/** Every answer of the one-page form. */
export interface Form {
  subjects: readonly string[];
  otherSubject: string | null;
  examType: string;
  /**
   * Either one language for all subjects or a record by subject. Read it through languageOf, which
   * handles both.
   */
  lang: CaseDraft['Lang'];
  /** The student's level; "" until it is chosen. */
  years: string;
  textSubjectDetail: string;
  studentSex: string;
  /** A `LessonPlace`. */
  mode1: number;
  /** A `LessonMode`. */
  mode2: number;
  /** The number of students in a group. */
  mode3: number;
  /**
   * May stay empty for online lessons; otherwise missingAnswer asks for a first entry.
   */
  address: string[];
  detailAddress: string;
  addressCoordinate: MapRegion;
  numLesson: number;
  /** Counted in units of `salaryBase` hours. */
  hourLesson: number;
  /**
   * Comes as a number or as text, 1 or "0.75", so it is turned into a number before it is
   * compared.
   */
  salaryBase: CaseDraft['SalaryBase'];
  chargeMode: ChargeMode;
  /**
   * The fixed fee. While chargeMode is flexible, the lower end of fees is posted in its place.
   */
  fee: number;
  fees: FeeRange;
  priceSetting?: PriceSetting | null;
  /** The invited tutor's price as the page before has named it, or 0. */
  openerPrice: number;
  timeMode: number;
  /**
   * Used while timeMode is weekly; otherwise lessonSchedule counts. Both are kept, so one can be
   * filled while the other applies.
   */
  time: WeeklyTimeSlots;
  lessonSchedule: LessonSchedule;
  /** The special requests. */
  other: string;
}

const IN_ENGLISH = ['english_overall', 'english_literature'];

export const isPricedByHour = ({ salaryBase }: Form): boolean => Number(salaryBase) === 1;

/**
 * Whether a full-time tutor is wanted is read from the text of the requests each time, so it can't
 * differ from what the student wrote.
 */
export const priceFacts = (form: Form): PriceFacts => ({
  level: form.years,
  isGroup: form.mode2 === LessonMode.group,
  subjects: form.subjects,
  isFullTime: asksFullTime(form.other),
  priceSetting: form.priceSetting,
  openerPrice: form.openerPrice,
});

/**
 * The fee is worked out last, because the price rules need the subjects, level and mode that are
 * set first. A missing or negative price of the opener becomes 0, which stands for none and leads
 * to the default price.
 */
export const startForm = (params: NewCaseParams, examType: string, last?: CaseAddress): Form => {
  const subjects = givenSubjects(params);
  const form: Form = {
    subjects,
    otherSubject: params.otherValue ?? null,
    examType,
    lang: 'chi',
    years: subjects.includes('ielts') ? 'ielts' : (params.studentLevel ?? ''),
    textSubjectDetail: '',
    studentSex: 'M',
    mode1: params.specialCase === 'online' ? LessonPlace.online : LessonPlace.either,
    mode2: params.tutorialMode2 || LessonMode.oneToOne,
    mode3: params.tutorialMode3 || 2,
    address: listOf(last?.Address),
    detailAddress: last?.DetailAddress ?? '',
    addressCoordinate: last?.AddressCoordinate ?? {},
    numLesson: 1,
    hourLesson: SUGGESTED_HOURS,
    salaryBase: 1,
    chargeMode: 'fixed',
    fee: 0,
    fees: suggestedRange({ level: '', isGroup: false, subjects: [], isFullTime: false }, ''),
    priceSetting: params.PriceSetting,
    openerPrice: Math.max(params.defaultPrice ?? 0, 0),
    timeMode: TimeMode.weekly,
    time: {},
    lessonSchedule: [],
    other: '',
  };
  const facts = priceFacts(form);
  // A named price is raised to the minimum but never lowered: 200 with a minimum of 260 starts at
  // 260, and 250 with a minimum of 150 stays 250.
  return {
    ...form,
    fee: form.openerPrice
      ? Math.max(form.openerPrice, getMinimumPriceValue(facts))
      : getDefaultPriceValue(facts),
    mode2: params.specialCase === 'group' ? LessonMode.group : form.mode2,
  };
};

/**
 * Replaces the fixed fee and the range, also those that the student has set. Call it with the
 * other answers already changed, since it prices the form that it is given.
 */
const atSuggestedPrice = (form: Form): Form => {
  const fees = suggestedRange(priceFacts(form), form.examType);
  return { ...form, fees, fee: fees[0] };
};

/** Keeps the level if the new subjects are of the same kind: local, international, instrument or language. */
const getNewYearAfterSubjectChange = (held: Form, subjects: readonly string[], examType: string): string => {
  if (subjects.includes('ielts')) return 'ielts';
  // Levels of local and international exams don't mix, so a switch between the two clears the
  // level.
  if (isInternationalExam(held.examType) !== isInternationalExam(examType)) return '';
  // For an instrument or a language the level belongs to that subject, so it stays only if the
  // first subject is the same.
  if (hasSkill(subjects)) return subjects[0] === held.subjects[0] ? held.years : '';
  // Drops a level left over from another kind of subject: going from ielts to math, "ielts" is no
  // local level and becomes "".
  return isInternationalExam(examType) || isLocalLevel(held.years) ? held.years : '';
};

export const languageOf = ({ lang }: Form, subject: string): string | undefined =>
  typeof lang === 'string' ? lang : lang[subject];

/**
 * The two English subjects get "en" whatever was held. Others keep their language, and a newly
 * added one without an entry starts with "chi".
 */
const languagesOf = (form: Form, subjects: readonly string[]): Record<string, string> =>
  Object.fromEntries(
    subjects.map((subject) => [
      subject,
      IN_ENGLISH.includes(subject) ? 'en' : (languageOf(form, subject) ?? 'chi'),
    ]),
  );

/**
 * The length is counted in units, so it can't be carried over: a lesson becomes one unit of 45
 * minutes, or the suggested hours again. The fee isn't touched.
 */
export const withUnit = (form: Form, salaryBase: Form['salaryBase']): Form => ({
  ...form,
  salaryBase,
  hourLesson: Number(salaryBase) === 1 ? SUGGESTED_HOURS : 1,
});

/** Only music lessons can be priced by 45 minutes. */
export const withSubjects = (
  form: Form,
  subjects: readonly string[],
  otherSubject: string,
  examType: string,
): Form =>
  atSuggestedPrice({
    ...(isPricedByHour(form) || subjects.includes('instrument') ? form : withUnit(form, 1)),
    subjects,
    otherSubject,
    examType,
    lang: languagesOf(form, subjects),
    years: getNewYearAfterSubjectChange(form, subjects, examType),
    textSubjectDetail: '',
  });

/**
 * Spreads an entry for each subject first, so that a single language for all isn't lost for the
 * other subjects.
 */
export const withLanguage = (form: Form, subject: string, language: string): Form => ({
  ...form,
  lang: { ...languagesOf(form, form.subjects), [subject]: language },
});

export const asksSubjectDetail = ({ years }: Pick<Form, 'years'>): boolean => years === 'U';

/**
 * The typed subject is dropped when the new level doesn't ask for it, so no hidden text is posted.
 */
export const withLevel = (form: Form, years: string): Form =>
  atSuggestedPrice({
    ...form,
    years,
    textSubjectDetail: asksSubjectDetail({ years }) ? form.textSubjectDetail : '',
  });

/** True for two subjects in the senior years, which cost more. */
export const isTwoSeniorSubjects = ({ subjects, years }: Pick<Form, 'subjects' | 'years'>): boolean =>
  subjects.length === 2 && ['F4', 'F5', 'F6'].includes(years);

export const withMode = (form: Form, mode2: number): Form => {
  const changed = atSuggestedPrice({ ...form, mode2 });
  // Replaces the lower end of the range, which atSuggestedPrice has put in, by the default price
  // for the new mode. The range itself stays as suggested.
  return { ...changed, fee: getDefaultPriceValue(priceFacts(changed)) };
};

/**
 * The place can affect the length only while it is counted in hours; a count of 45-minute units is
 * left alone.
 */
export const withPlace = (form: Form, mode1: number): Form => ({
  ...form,
  mode1,
  hourLesson: isPricedByHour(form) ? hoursAt(mode1, form.hourLesson) : form.hourLesson,
});

export const withRequests = (form: Form, other: string): Form => {
  // Other requests change the text and no fee, so the student's own choice on the slider is kept.
  if (!asksFullTime(other)) return { ...form, other };
  // Uses the new text, because the form still holds the old one. With a minimum of 180 a fee of
  // 150 becomes 180, and a higher one stays.
  const minimum = getMinimumPriceValue(priceFacts({ ...form, other }));
  return { ...form, other, fee: Math.max(form.fee, minimum), fees: raiseRange(form.fees, minimum) };
};

/** The first missing answer that keeps the send button grey. */
export const missingAnswer = (form: Form): TranslationKey | undefined => {
  // Needed twice: to accept a weekly timetable, and to choose the message when the times are
  // refused.
  const hasTimes = !isEmptyWeek(form.time);
  if (form.subjects.length === 0) return 'Tab2_Student.CreateCase.pleasewriteSub';
  if (!form.years) return 'Tab2_Student.CreateCase.pleasewriteGrade';
  // Covers an empty list as well as one whose first entry is empty.
  if (form.mode1 !== LessonPlace.online && !form.address[0])
    return 'Tab2_Student.CreateCase.pleasewritelocation';
  if (form.mode1 === LessonPlace.studentHome && !form.detailAddress)
    return 'Tab2_Student.CreateCase.pleasewriteaddress';
  if (form.fee <= 0) return 'Tab2_Student.CreateCase.pleasewritefee';
  // Each mode needs its own kind of times. A filled week doesn't satisfy the mode with dates; it
  // only changes the message from "pleasewritetime" to "fillall".
  if (form.timeMode === TimeMode.weekly ? hasTimes : form.lessonSchedule.length > 0) return undefined;
  return hasTimes ? 'Tab2_Student.CreateCase.fillall' : 'Tab2_Student.CreateCase.pleasewritetime';
};

/** Why the form can't be sent; undefined when it can. */
export const refusalOf = (form: Form): TranslationKey | undefined =>
  missingAnswer(form) ??
  (asksSubjectDetail(form) && !form.textSubjectDetail.trim() ? 'Tab2_Student.CreateCase.fillsub' : undefined);

/**
 * The return type requires a key for each field that can be entered, so leaving one out fails the
 * type check. Empty answers such as the level or the requests become null. The subjects and the
 * range are copied, so that a change to the draft's lists doesn't reach the form. If the form was
 * opened for an online case, the address is left out even if an earlier one was filled in at the
 * start.
 */
export const draftOf = (form: Form, { specialCase }: NewCaseParams): FormValues => ({
  TextSubjectDetail: form.textSubjectDetail,
  Subject: [...form.subjects],
  Subject_Other: form.otherSubject,
  Level: form.years || null,
  Price: form.chargeMode === 'flexible' ? form.fees[0] : form.fee,
  ChargeMode: form.chargeMode,
  PriceRange: [...form.fees],
  Lang: form.lang,
  TutorialMode1: form.mode1,
  TutorialMode2: form.mode2,
  TutorialMode3: form.mode2 === LessonMode.group ? form.mode3 : null,
  ...(specialCase === 'online'
    ? { Address: '', DetailAddress: null, AddressCoordinate: null }
    : {
        Address: form.address,
        DetailAddress: form.detailAddress,
        AddressCoordinate: form.addressCoordinate,
      }),
  TutorSex: wantedSex(form.other),
  StudentSex: form.studentSex,
  NumberLeson: form.numLesson,
  HourPerLesson: form.hourLesson,
  SalaryBase: form.salaryBase,
  Time: form.time,
  TimeMode: form.timeMode,
  LessonSchedule: form.lessonSchedule,
  ExamType: form.examType,
  Requirement: form.other || null,
});
