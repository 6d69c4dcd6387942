/*
 * Describes each step of the wizard: its title, the component that asks it and, where needed, the
 * check behind the "next" button. The order of the steps is not decided here, so moving an entry
 * in the table changes nothing for the user. titleOf builds the heading from the same table.
 */
import type { ComponentType } from 'react';
import type { CreateCase } from '@/i18n/sections/Tab2_Student/CreateCase';
import { t } from '@/i18n/Translations';
import { isEmptyWeek } from '@/marketplace/schedule/week';
import { LOWEST_PRICE } from '../price/priceRules';
import type { Answers } from './answers';
import {
  DatesQuestion,
  HoursQuestion,
  LessonsQuestion,
  ModeQuestion,
  TimeModeQuestion,
  WeeklyTimesQuestion,
} from './lessonQuestions';
import { PriceQuestion } from './PriceQuestion';
import { AreaQuestion, PlaceQuestion, RegionQuestion, regionOf, StreetQuestion } from './placeQuestions';
import type { QuestionProps } from './question';
import { RequestsQuestion } from './RequestsQuestion';
import type { Step } from './steps';
import { LanguageQuestion, LevelQuestion, SubjectDetailQuestion, SubjectsQuestion } from './subjectQuestions';

/**
 * Limits titles and messages to keys of the translations, so a misspelled one fails the type
 * check.
 */
type TextName = keyof typeof CreateCase;

/** What the "next" button in the header does, on questions that take more than one tap. */
export interface NextCheck {
  /**
   * Must judge by the answers alone, since it gets neither the step nor the route's parameters.
   */
  isAnswered: (answers: Answers) => boolean;
  /**
   * Names the text for an answer that is lacking; it is a key, not the text itself.
   */
  missing: TextName;
  event: string;
  /** Logs the event even if the answer is missing. */
  logsFirst?: boolean;
}

interface Question {
  title: TextName;
  Body: ComponentType<QuestionProps>;
  /**
   * Left out for questions such as level or hours, where a tap on an option already goes on. A
   * question whose body only calls change needs it, or the user couldn't get any further.
   */
  next?: NextCheck;
}

/**
 * The type demands an entry for every step, so a new step can't be forgotten here. The question of
 * the time mode and both timetables share one title, because to the user they are parts of the
 * same question. A price equal to LOWEST_PRICE is accepted.
 */
export const QUESTIONS: Record<Step, Question> = {
  subjects: {
    title: 'question_subject',
    Body: SubjectsQuestion,
    next: { isAnswered: ({ subjects }) => subjects.length > 0, missing: 'pleasewriteSub', event: 'Subject' },
  },
  language: { title: 'question_subject_lang', Body: LanguageQuestion },
  level: { title: 'question_student_level', Body: LevelQuestion },
  subjectDetail: {
    title: 'question_subject_detail',
    Body: SubjectDetailQuestion,
    next: {
      // Spaces alone don't count as details: "  " is trimmed to "" and refused.
      isAnswered: ({ subjectDetail }) => subjectDetail.trim() !== '',
      missing: 'pleasewriteSubDetail',
      event: 'SubjectDetail',
    },
  },
  mode: { title: 'question_tutorial_mode_two', Body: ModeQuestion },
  place: { title: 'question_tutorial_mode_one', Body: PlaceQuestion },
  region: { title: 'question_region', Body: RegionQuestion },
  area: { title: 'question_district_pre', Body: AreaQuestion },
  street: {
    title: 'question_address',
    Body: StreetQuestion,
    next: {
      // draftOf and the edit trim the street before they use it, so a street of mere spaces would
      // be saved as an empty one.
      isAnswered: ({ addressDetail }) => addressDetail.trim() !== '',
      missing: 'pleasewriteaddress',
      event: 'AddressDetail',
    },
  },
  lessons: { title: 'question_lesson_perweek', Body: LessonsQuestion },
  hours: { title: 'question_hour_perlesson', Body: HoursQuestion },
  price: {
    title: 'question_price',
    Body: PriceQuestion,
    next: { isAnswered: ({ price }) => price >= LOWEST_PRICE, missing: 'pleasewritefee', event: 'Price' },
  },
  timeMode: { title: 'question_lesson_time', Body: TimeModeQuestion },
  weeklyTimes: {
    title: 'question_lesson_time',
    Body: WeeklyTimesQuestion,
    next: {
      isAnswered: ({ time }) => !isEmptyWeek(time),
      missing: 'fillclasstime',
      event: 'LessonDateFixed',
      logsFirst: true,
    },
  },
  dates: {
    title: 'question_lesson_time',
    Body: DatesQuestion,
    next: {
      isAnswered: ({ lessonSchedule }) => lessonSchedule.length > 0,
      missing: 'fillclasstime',
      event: 'LessonDateFlexible',
      logsFirst: true,
    },
  },
  requests: { title: 'question_special_request', Body: RequestsQuestion },
};

/**
 * Only the area question names the region, set between an opening text and a suffix. If no region
 * is set, regionOf supplies its default, so the title is still complete.
 */
export const titleOf = (step: Step, answers: Answers): string =>
  t(`Tab2_Student.CreateCase.${QUESTIONS[step].title}`) +
  (step === 'area' ? regionOf(answers).name + t('Tab2_Student.CreateCase.question_district_suf') : '');
