/*
 * Changes one row of the review page by asking the wizard's questions again. startEdit picks the
 * first question of the row and fills the answers from the record. After an answer, continueEdit
 * either names a further question or returns the record's fields to change. It keeps nothing
 * between calls, so its decisions rest on the step and answers in the edit and on the record,
 * which stays as it was meanwhile.
 */
import { LessonPlace, TimeMode } from '@/data/caseKinds';
import type { EditableRow } from '@/managers/routeParams/createcase';
import { firstArea } from '@/marketplace/case/caseRules';
import type { CaseDraft } from '@/net/records';
import { listOf } from '../draft';
import { hoursAt } from '../hours';
import { isLevelFor } from '../levels';
import { levelPrice } from '../price/priceRules';
import { hasSkill } from '../subjects';
import { type Answers, languagesOf, priceFacts, requestsIn, requirementOf, startingAnswers } from './answers';
import { asksLanguage, asksSubjectDetail, type Step, timesQuestion } from './steps';

export interface Edit {
  step: Step;
  answers: Answers;
}

/** The next question, or all changes of the edit: nothing is saved before the edit is complete. */
type EditOutcome = { step: Step } | { changes: Partial<CaseDraft> };

/**
 * Only the entry point of each row. The type demands an entry for every editable row, and
 * continueEdit needs a matching case.
 */
const FIRST_STEP: Record<EditableRow, Step> = {
  subject: 'subjects',
  level: 'level',
  tutorialmode1: 'place',
  address: 'region',
  addressDetail: 'street',
  lessonPerWeek: 'lessons',
  hourPerLesson: 'hours',
  price: 'price',
  lessonDateTime: 'timeMode',
  specialRequest: 'requests',
};

export const startEdit = (row: EditableRow, record: CaseDraft): Edit => {
  // When the subjects themselves are edited, the old ones are offered again only if hasSkill holds
  // for them; otherwise the question opens with none.
  const keepsSubjects = row !== 'subject' || hasSkill(record.Subject);
  // Takes over just what the questions and the proposed price need. Answers not listed here start
  // empty, such as the street and the languages.
  const given = {
    studentLevel: record.Level,
    address: listOf(record.Address),
    tutorialMode2: record.TutorialMode2,
    ...(keepsSubjects && { subject: record.Subject, otherValue: record.Subject_Other }),
  };
  const answers = {
    ...startingAnswers(given, record.ExamType),
    ...(row === 'specialRequest' && requestsIn(record.Requirement)),
  };
  // The price question opens at the proposal for these answers, not at the price in the record.
  return { step: FIRST_STEP[row], answers: { ...answers, price: levelPrice(priceFacts(answers)) } };
};

/**
 * The street and its coordinates are saved as a pair, so the position can't belong to an older
 * street.
 */
const streetOf = (answers: Answers) => ({
  DetailAddress: answers.addressDetail.trim(),
  AddressCoordinate: answers.addressCoordinates,
});

/** Every place but online needs an area, and a home visit needs a street. Asks for what the record lacks. */
const afterPlace = ({ step, answers }: Edit, record: CaseDraft): EditOutcome => {
  const TutorialMode1 = answers.tutorialModeOne ?? record.TutorialMode1;
  if (TutorialMode1 === LessonPlace.online) return { changes: { TutorialMode1 } };
  // Judged by the record, not by the answers, so it stays true through the whole edit. For a home
  // visit without area or street, the path is place, region, area, street, and only then are the
  // changes returned.
  const lacksArea = !firstArea(record);
  if (lacksArea && step === 'place') return { step: 'region' };
  if (step === 'region') return { step: 'area' };
  // The hours on offer differ between online and other lessons, so the record's hours go through
  // hoursAt with the new place.
  const changes = {
    TutorialMode1,
    HourPerLesson: hoursAt(TutorialMode1, record.HourPerLesson),
    Address: lacksArea ? answers.address : record.Address,
  };
  // Away from the student's home, the old street must not stay on the case, so it is emptied
  // together with its coordinates.
  if (TutorialMode1 !== LessonPlace.studentHome)
    return { changes: { ...changes, DetailAddress: '', AddressCoordinate: {} } };
  if (record.DetailAddress) return { changes };
  return step === 'street' ? { changes: { ...changes, ...streetOf(answers) } } : { step: 'street' };
};

/** Asks again for the details, which tell of the old subjects, and for the level if the new subjects don't have it. */
const afterSubjects = ({ step, answers }: Edit): EditOutcome => {
  // The edit starts without languages, so they are asked for even if the subject was there before.
  if (step === 'subjects' && asksLanguage(answers)) return { step: 'language' };
  // True once the level question or the details question has been shown. It keeps the level from
  // being asked for twice, and lets the level and details into the changes.
  const isLevelAsked = step === 'level' || step === 'subjectDetail';
  if (!isLevelAsked && !isLevelFor(answers.level, answers.subjects, answers.examType))
    return { step: 'level' };
  // The check of the step ends the edit after the details; without it the same question would come
  // back forever.
  if (step !== 'subjectDetail' && asksSubjectDetail(answers)) return { step: 'subjectDetail' };
  return {
    changes: {
      Subject: [...answers.subjects],
      Subject_Other: answers.otherValue,
      Lang: languagesOf(answers),
      ...(isLevelAsked && { Level: answers.level, TextSubjectDetail: answers.subjectDetail }),
    },
  };
};

export const continueEdit = (row: EditableRow, edit: Edit, record: CaseDraft): EditOutcome => {
  const { step, answers } = edit;
  switch (row) {
    case 'level':
      if (step === 'level' && asksSubjectDetail(answers)) return { step: 'subjectDetail' };
      // The details start empty in an edit, so a new level that asks for none also clears the old
      // ones.
      return { changes: { Level: answers.level, TextSubjectDetail: answers.subjectDetail } };
    case 'subject':
      return afterSubjects(edit);
    case 'tutorialmode1':
      return afterPlace(edit, record);
    case 'address':
      return step === 'region' ? { step: 'area' } : { changes: { Address: answers.address } };
    case 'addressDetail':
      return { changes: streetOf(answers) };
    case 'price':
      return { changes: { Price: answers.price } };
    case 'lessonPerWeek':
      return { changes: { NumberLeson: answers.numLesson } };
    case 'hourPerLesson':
      return { changes: { HourPerLesson: answers.hourLesson } };
    case 'lessonDateTime':
      if (step === 'timeMode') return { step: timesQuestion(answers) };
      // Saves the times of the chosen mode only. The other mode's field is absent from the
      // changes, and TimeMode tells which one applies.
      return answers.timeMode === TimeMode.dates
        ? { changes: { TimeMode: TimeMode.dates, LessonSchedule: answers.lessonSchedule } }
        : { changes: { TimeMode: TimeMode.weekly, Time: answers.time } };
    case 'specialRequest':
      return { changes: { Requirement: requirementOf(answers) } };
  }
};
