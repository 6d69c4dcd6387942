import { LessonPlace, TimeMode } from '@/data/caseKinds';
import type { NewCaseParams } from '@/managers/routeParams/createcase';
import { listOf } from '../draft';
import { isLevelFor } from '../levels';
import { getMinimumPriceValue, levelPrice } from '../price/priceRules';
import { type Answers, priceFacts, subjectsNeedingLanguage } from './answers';

/** The wizard's pages with their questions. Progress and analytics use their indexes. */
const PAGES = [
  ['subjects', 'language'],
  ['level', 'subjectDetail'],
  ['mode'],
  ['place'],
  ['region', 'area', 'street'],
  ['lessons'],
  ['hours'],
  ['price'],
  ['timeMode', 'weeklyTimes', 'dates'],
  ['requests'],
] as const;

export type Step = (typeof PAGES)[number][number];

/** A page is named after its first question. */
type Page = (typeof PAGES)[number][0];

export interface Run {
  step: Step;
  answers: Answers;
  /** Pages that are skipped, because the route's parameters have answered them. */
  dropped: readonly Page[];
}

const QUESTIONS: readonly (readonly Step[])[] = PAGES;
const FIRST_QUESTIONS = PAGES.map(([first]) => first);

const pageNumber = (step: Step): number => QUESTIONS.findIndex((questions) => questions.includes(step));

/** For example "4-1": the second question of the fifth page. */
export const placeOf = (step: Step): string =>
  `${pageNumber(step)}-${QUESTIONS[pageNumber(step)]?.indexOf(step)}`;

export const percentDone = (step: Step): number => Math.round((100 * pageNumber(step)) / (PAGES.length - 1));

const pageAfter = (step: Step, { dropped }: Run): Step =>
  FIRST_QUESTIONS.find((page, number) => number > pageNumber(step) && !dropped.includes(page)) ?? step;

const pageBefore = (step: Step, { dropped }: Run): Step =>
  FIRST_QUESTIONS.findLast((page, number) => number < pageNumber(step) && !dropped.includes(page)) ?? step;

export const asksLanguage = (answers: Answers): boolean => subjectsNeedingLanguage(answers).length > 0;

export const asksSubjectDetail = ({ level }: Answers): boolean => level === 'U' || level === 'ADULT';

export const timesQuestion = ({ timeMode }: Answers): Step =>
  timeMode === TimeMode.dates ? 'dates' : 'weeklyTimes';

const isHomeVisit = ({ tutorialModeOne }: Answers) => tutorialModeOne === LessonPlace.studentHome;
const isOnline = ({ tutorialModeOne }: Answers) => tutorialModeOne === LessonPlace.online;

/** A school year says nothing about how well somebody plays the piano, so the level must suit the subjects. */
const isLevelKnown = ({ step, answers: { level, subjects, examType } }: Run): boolean =>
  step === 'level' || (pageNumber(step) === 0 && isLevelFor(level, subjects, examType));

const following = (run: Run): Step => {
  const { step, answers } = run;
  if (step === 'subjects' && asksLanguage(answers)) return 'language';
  if (isLevelKnown(run)) return asksSubjectDetail(answers) ? 'subjectDetail' : pageAfter('level', run);
  if (step === 'place' && isOnline(answers)) return 'lessons';
  if (step === 'region') return 'area';
  if (step === 'area' && isHomeVisit(answers)) return 'street';
  if (step === 'timeMode') return timesQuestion(answers);
  return pageAfter(step, run);
};

/** The price at which its question opens: the proposal, or a higher one from before. */
const nextPrice = (answers: Answers): number => {
  const facts = priceFacts(answers);
  // For other lessons, an invited tutor's slider may begin above the price that the student has chosen.
  const lowest = answers.price && answers.priceSetting ? getMinimumPriceValue(facts) : 0;
  return Math.max(answers.price, levelPrice(facts), lowest);
};

/** True if the student hasn't moved the price proposed for an invited tutor, who may take less for other lessons. */
const isTutorsProposal = (answers: Answers): boolean =>
  Boolean(answers.priceSetting) && answers.price === levelPrice(priceFacts(answers));

/** Goes to the next unanswered question. An area that is known already is not asked for again. */
export const goNextPage = (run: Run): Run => {
  const { answers } = run;
  const step = following(run);
  if ((step === 'region' || step === 'area') && answers.address.length > 0)
    return { ...run, step: isHomeVisit(answers) ? 'street' : 'lessons' };
  if (step !== 'price') return { ...run, step };
  return { ...run, step, answers: { ...answers, price: nextPrice(answers) } };
};

const preceding = (run: Run, hasPresetArea: boolean): Step => {
  const { step, answers } = run;
  if (step === 'language') return 'subjects';
  if (step === 'subjectDetail') return 'level';
  if (step === 'weeklyTimes' || step === 'dates') return 'timeMode';
  if (step === 'area' && !hasPresetArea) return 'region';
  if (step === 'street' && !hasPresetArea) return 'area';
  const page = pageBefore(step, run);
  if (page === 'subjects' && asksLanguage(answers)) return 'language';
  if (page === 'level' && asksSubjectDetail(answers)) return 'subjectDetail';
  if (page !== 'region') return page;
  if (isOnline(answers) || hasPresetArea) return pageBefore(page, run);
  return isHomeVisit(answers) ? 'street' : 'area';
};

const unanswered = (answers: Answers): Partial<Record<Step, Partial<Answers>>> => ({
  language: { lang: {} },
  level: { level: '' },
  subjectDetail: { subjectDetail: '' },
  mode: { tutorialModeTwo: undefined, tutorialModeThree: undefined },
  place: { tutorialModeOne: undefined },
  region: { region: undefined, district: '' },
  area: { address: [] },
  street: { addressDetail: '', addressCoordinates: {} },
  lessons: { numLesson: 0 },
  hours: { hourLesson: 0, ...(isTutorsProposal(answers) && { price: 0 }) },
  price: { price: levelPrice(priceFacts(answers)) },
  timeMode: { time: {}, lessonSchedule: [] },
});

/** Goes to the question before, and clears its answer. */
export const goPreviousPage = (run: Run, params: NewCaseParams): Run => {
  const step = preceding(run, listOf(params.address).length > 0);
  return { ...run, step, answers: { ...run.answers, ...unanswered(run.answers)[step] } };
};

/**
 * Uses the level of the student's profile, if none is set, and skips the pages that the route's parameters have
 * answered. An area in the parameters skips no page, since a home visit needs its street too. A student who has begun
 * before the profile loaded stays on the current question.
 */
export const withProfileLevel = (run: Run, level: string, params: NewCaseParams, hasBegun: boolean): Run => {
  if (run.answers.level) return run;
  const isOnlineCase = params.specialCase === 'online';
  const isAnswered: Partial<Record<Page, boolean>> = {
    mode: typeof params.tutorialMode2 === 'number',
    place: isOnlineCase,
    region: isOnlineCase,
  };
  const preset = {
    ...run,
    dropped: FIRST_QUESTIONS.filter((page) => isAnswered[page]),
    answers: { ...run.answers, level, ...(isOnlineCase && { tutorialModeOne: LessonPlace.online }) },
  };
  return hasBegun || run.answers.subjects.length === 0 ? preset : goNextPage(preset);
};
