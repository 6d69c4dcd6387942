/*
 * Holds what the student has answered in the wizard and converts it in both directions.
 * startingAnswers fills it from the route's parameters, draftOf turns it into the form values of a
 * case, and answersOf reads it back from a case record for the review. Facts such as the price
 * facts or the subjects that need a language are computed from the answers on demand, so they
 * follow later changes. requirementOf and requestsIn form a pair around REQUEST_SEPARATOR and must
 * be changed together.
 */
import type { RegionKey } from '@/data/areas';
import { LessonMode, LessonPlace, TimeMode } from '@/data/caseKinds';
import type { PriceSetting } from '@/data/fees';
import { t } from '@/i18n/Translations';
import type { NewCaseParams } from '@/managers/routeParams/createcase';
import type { CaseDraft, LessonSchedule, WeeklyTimeSlots } from '@/net/records';
import type { MapRegion } from '@/platform/mapService';
import { type FormValues, givenSubjects, listOf } from '../draft';
import { findArea } from '../place/findArea';
import { getMinimumPriceValue, levelPrice, type PriceFacts } from '../price/priceRules';
import { asksFullTime, commonRequests, REQUEST_SEPARATOR } from '../specialRequests';
import { needsLanguage } from '../subjects';

/** The student's answers in the wizard. An unanswered question has an empty value, 0 or undefined. */
export interface Answers {
  subjects: readonly string[];
  otherValue: string;
  examType: string;
  /**
   * Keyed by subject. Entries of removed subjects may linger here; languagesOf drops them when the
   * case is put together.
   */
  lang: Record<string, string>;
  level: string;
  /** Taken from the profile, unless the student changes it in the review. While it is "", the review asks for it. */
  studentSex: string;
  subjectDetail: string;
  tutorialModeTwo?: number;
  /**
   * Has a meaning only for group lessons. Switching from a group to another mode leaves the old
   * value here, so draftOf sends null unless the mode is group.
   */
  tutorialModeThree?: number;
  tutorialModeOne?: number;
  region?: RegionKey;
  /** The district found by the phone's position. */
  district: string;
  /**
   * Ids of areas. The area question replaces the whole list with the one id that was tapped.
   */
  address: string[];
  addressDetail: string;
  addressCoordinates: MapRegion;
  numLesson: number;
  hourLesson: number;
  /**
   * While it is 0, draftOf uses the proposal of levelPrice instead.
   */
  price: number;
  priceSetting?: PriceSetting | null;
  /**
   * Decides whether time or lessonSchedule applies.
   */
  timeMode: number;
  time: WeeklyTimeSlots;
  lessonSchedule: LessonSchedule;
  /** The texts of the chosen chips, in the order in which they were chosen. */
  specialRequest: readonly string[];
  /**
   * Counts only while the "other" chip is among specialRequest; without the chip, requirementOf
   * leaves it out.
   */
  otherRequest: string;
}

/**
 * A subject parameter that is not a list gives no subjects, so the wizard starts with an empty
 * choice.
 */
const openersSubjects = (params: NewCaseParams) =>
  Array.isArray(params.subject) ? givenSubjects(params) : [];

/**
 * The order of the keys matters: district comes after the spread of findArea and empties it again,
 * because an area from the parameters was not found by the phone. If findArea knows no area, the
 * spread adds nothing and the given address stays.
 */
export const startingAnswers = (params: NewCaseParams, examType: string): Answers => ({
  subjects: openersSubjects(params),
  otherValue: params.otherValue ?? '',
  examType,
  lang: {},
  level: params.studentLevel ?? '',
  studentSex: '',
  subjectDetail: '',
  tutorialModeTwo: params.tutorialMode2 ?? undefined,
  tutorialModeThree: params.tutorialMode3 ?? undefined,
  address: listOf(params.address),
  ...findArea(listOf(params.address)),
  district: '',
  addressDetail: '',
  addressCoordinates: {},
  numLesson: 0,
  hourLesson: 0,
  price: 0,
  priceSetting: params.PriceSetting,
  timeMode: TimeMode.notChosen,
  time: {},
  lessonSchedule: [],
  specialRequest: [],
  otherRequest: '',
});

/**
 * Full time is read from the chosen chips alone. The same wish typed into otherRequest doesn't
 * raise the price.
 */
export const priceFacts = (answers: Answers): PriceFacts => ({
  level: answers.level,
  isGroup: answers.tutorialModeTwo === LessonMode.group,
  subjects: answers.subjects,
  isFullTime: answers.specialRequest.some(asksFullTime),
  priceSetting: answers.priceSetting,
});

/**
 * The exam type counts as well as the subject, so the result can change while the subjects stay
 * the same.
 */
export const subjectsNeedingLanguage = ({ subjects, examType }: Answers): string[] =>
  subjects.filter((subject) => needsLanguage(subject, examType));

/** Leaves out the languages of subjects that were removed. */
export const languagesOf = (answers: Answers): Record<string, string> =>
  Object.fromEntries(
    Object.entries(answers.lang).filter(([subject]) => subjectsNeedingLanguage(answers).includes(subject)),
  );

type Requests = Pick<Answers, 'specialRequest' | 'otherRequest'>;

/**
 * The typed text takes the place of the "other" chip. A blank one is filtered out, so it leaves no
 * stray separator: the chips A, other and B with only spaces typed give A and B.
 */
export const requirementOf = ({ specialRequest, otherRequest }: Requests): string =>
  specialRequest
    .map((text) => (text === t('Case.other') ? otherRequest.trim() : text))
    .filter(Boolean)
    .join(REQUEST_SEPARATOR);

/** The requests that make up this text. What is no ready-made one was typed. */
export const requestsIn = (requirement: string | null): Requests => {
  // Dropping empty pieces makes null and "" give no requests at all.
  const texts = (requirement ?? '').split(REQUEST_SEPARATOR).filter(Boolean);
  const isReadyMade = (text: string) => commonRequests().includes(text);
  // Typed text that itself contained the separator was split above, so its pieces are joined again
  // here.
  const otherRequest = texts.filter((text) => !isReadyMade(text)).join(REQUEST_SEPARATOR);
  // Ready-made texts come first and "other" last. A requirement of A, typed text, B is therefore
  // saved again as A, B, typed text.
  return {
    specialRequest: [...texts.filter(isReadyMade), ...(otherRequest ? [t('Case.other')] : [])],
    otherRequest,
  };
};

/** A case that is sent before the question about its price has the price that the question would start with. */
export const draftOf = (answers: Answers, params: NewCaseParams): FormValues => {
  // Read from the route, not from the answers. It fixes the place as online and empties the
  // address and street, whatever the answers hold.
  const isOnline = params.specialCase === 'online';
  const facts = priceFacts(answers);
  const price = answers.price || levelPrice(facts);
  // For full-time requests the price is raised to the minimum if it is lower: 200 against a
  // minimum of 250 is sent as 250, while 300 stays 300. Hours of 0 become null, which marks them
  // as not given.
  return {
    TextSubjectDetail: answers.subjectDetail,
    Subject: [...answers.subjects],
    Subject_Other: answers.otherValue,
    Level: answers.level,
    Price: facts.isFullTime ? Math.max(price, getMinimumPriceValue(facts)) : price,
    ChargeMode: 'fixed',
    PriceRange: [],
    Lang: languagesOf(answers),
    TutorialMode1: isOnline ? LessonPlace.online : answers.tutorialModeOne,
    TutorialMode2: answers.tutorialModeTwo,
    TutorialMode3: facts.isGroup ? answers.tutorialModeThree : null,
    Address: isOnline || answers.address.length === 0 ? '' : answers.address,
    DetailAddress: isOnline ? '' : answers.addressDetail.trim(),
    AddressCoordinate: answers.addressCoordinates,
    TutorSex: null,
    StudentSex: answers.studentSex,
    SalaryBase: null,
    NumberLeson: answers.numLesson,
    HourPerLesson: answers.hourLesson || null,
    Time: answers.time,
    TimeMode: answers.timeMode,
    LessonSchedule: answers.lessonSchedule,
    TutorIDList: listOf(params.TID),
    ExamType: answers.examType,
    Requirement: requirementOf(answers),
  };
};

/** The answers that a finished case doesn't tell. */
type UntoldAnswer = 'priceSetting' | 'region' | 'district';

/** The answers as the review page has them. */
export const answersOf = (record: CaseDraft): Partial<Answers> & Omit<Answers, UntoldAnswer> => ({
  subjectDetail: record.TextSubjectDetail ?? '',
  subjects: record.Subject,
  otherValue: record.Subject_Other ?? '',
  examType: record.ExamType,
  level: record.Level ?? '',
  studentSex: record.StudentSex,
  price: record.Price,
  lang: typeof record.Lang === 'string' ? {} : record.Lang,
  tutorialModeOne: record.TutorialMode1,
  tutorialModeTwo: record.TutorialMode2,
  tutorialModeThree: record.TutorialMode3,
  address: listOf(record.Address),
  ...findArea(listOf(record.Address)),
  addressDetail: record.DetailAddress,
  addressCoordinates: record.AddressCoordinate,
  numLesson: record.NumberLeson,
  hourLesson: record.HourPerLesson,
  time: record.Time,
  timeMode: record.TimeMode,
  lessonSchedule: record.LessonSchedule,
  ...requestsIn(record.Requirement),
});
