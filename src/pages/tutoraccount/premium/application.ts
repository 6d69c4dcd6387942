/*
 * Holds the rules of the premium application apart from its screens. A stored record becomes a
 * complete form through `applicationOf`, the checks decide step by step what is still missing, and
 * `submissionOf` turns the form back into changes for the tutor's record.
 */
import { generatedDisplayPriceGroupList, getFormattedPriceGroup } from '@/marketplace/tutor/prices';
import { teachSubjects } from '@/marketplace/tutor/tutorFacts';
import type { PremiumTutor, TeachSubject, TutorChanges } from '@/net/records';

/**
 * Used both to limit the levels on offer and to judge the answer, so the two can't drift apart.
 */
export const PREMIUM_LEVELS = ['primary', 'f1-f3', 'f4-f6'];

/** The answers in the application form. */
export type Application = Required<
  Pick<
    PremiumTutor,
    | 'Teach_student_level'
    | 'PriceSetting'
    | 'selfIntros'
    | 'AvailableTimeSlot'
    | 'ZoomID'
    | 'ZoomPWD'
    | 'VideoDetail'
  >
> & {
  Expected_Teach_Subject: readonly TeachSubject[];
};

/**
 * The order of the spread matters: blanks come first, stored answers replace them, and the
 * subjects come last so that the raw stored list doesn't win over the one from `teachSubjects`.
 * Spreading a null or undefined record adds nothing, which leaves a blank form.
 */
export const applicationOf = (stored?: PremiumTutor | null): Application => ({
  Teach_student_level: [],
  PriceSetting: {},
  selfIntros: '',
  AvailableTimeSlot: {},
  ZoomID: '',
  ZoomPWD: '',
  VideoDetail: {},
  ...stored,
  Expected_Teach_Subject: teachSubjects(stored?.Expected_Teach_Subject),
});

/**
 * The names of the checks are also the endings of the `missing_` texts on the register page, so a
 * new or renamed check needs a matching text.
 */
const CHECKS = {
  // One local subject is enough. A list with only IB subjects fails.
  subject: (form: Application) => form.Expected_Teach_Subject.some(({ examType }) => examType === 'local'),
  level: (form: Application) => form.Teach_student_level.some((level) => PREMIUM_LEVELS.includes(level)),
  // A key with an empty list of ranges doesn't count, so { a: [] } fails while { a: [], b: [range]
  // } passes.
  hours: (form: Application) => Object.values(form.AvailableTimeSlot).some((ranges) => ranges?.length),
  intro: (form: Application) => form.selfIntros.trim() !== '',
  ZoomID: (form: Application) => form.ZoomID.trim() !== '',
  ZoomPWD: (form: Application) => form.ZoomPWD.trim() !== '',
};

type Item = keyof typeof CHECKS;

/**
 * The outer index is the step, and the order within a step decides what is reported first. If
 * subject and level are both missing, the tutor is told about the subject.
 */
const STEPS: readonly (readonly Item[])[] = [
  ['subject', 'level'],
  ['hours', 'intro', 'ZoomID', 'ZoomPWD'],
];

export const hasItem = (form: Application, item: Item): boolean => CHECKS[item](form);

/**
 * Gives undefined when the step is complete, and also for a step number that has no list.
 */
export const firstMissing = (form: Application, step: number): Item | undefined =>
  STEPS[step]?.find((item) => !hasItem(form, item));

/**
 * Groups without entries are dropped. The price table and the submission both use this result, so
 * they work on the same groups.
 */
export const premiumPriceGroups = (form: Application) =>
  generatedDisplayPriceGroupList(form.Teach_student_level).filter(({ list }) => list.length > 0);

/** Removed levels keep their saved prices. The video isn't included, since its upload saves it. */
export const submissionOf = (form: Application): TutorChanges => ({
  isPremiumTutor: false,
  'PremiumTutor.Teach_student_level': form.Teach_student_level,
  'PremiumTutor.Expected_Teach_Subject': form.Expected_Teach_Subject,
  'PremiumTutor.PriceSetting': {
    ...form.PriceSetting,
    ...getFormattedPriceGroup(form.PriceSetting, premiumPriceGroups(form), ['individual']),
  },
  'PremiumTutor.selfIntros': form.selfIntros,
  'PremiumTutor.AvailableTimeSlot': form.AvailableTimeSlot,
  'PremiumTutor.ZoomID': form.ZoomID,
  'PremiumTutor.ZoomPWD': form.ZoomPWD,
});
