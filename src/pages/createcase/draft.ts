import { CaseType, TimeMode } from '@/data/caseKinds';
import { isSkill } from '@/data/subjects';
import type { NewCaseParams } from '@/managers/routeParams/createcase';
import { isHourly, lessonHours, lowestFee, type SomeCase } from '@/marketplace/case/caseRules';
import type { CaseDraft, CaseRecord, LessonSchedule } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { CaseDataManager } from '@/session/CaseDataManager';
import { SearchCaseManager } from '@/session/SearchCaseManager';
import { daysSince } from '@/tools/dates';

/** A field that is null or missing keeps the value of a new draft. */
export type DraftValues = { [Field in keyof CaseDraft]?: CaseDraft[Field] | null };

type EnteredField = Exclude<keyof CaseDraft, 'CaseType' | 'NumOfClass' | 'TutorIDList'>;

/**
 * What a form makes of its answers. Both forms name every field that a student can enter, so that none is forgotten on
 * half of the phones; null stands for one that a form doesn't ask for.
 */
export type FormValues = DraftValues & { [Field in EnteredField]: CaseDraft[Field] | null | undefined };

/** For how many lessons the student gives flexible dates. */
export const NUM_OF_CLASS = 2;

/** Starts a new draft with these values. Nothing stays of an earlier one. */
export const startDraft = (values: DraftValues): void => {
  CaseDataManager.reset();
  CaseDataManager.setData({
    CaseType: AppStatusManager.getIsManualAccount() ? CaseType.manual : CaseType.fixedCharge,
    NumOfClass: NUM_OF_CLASS,
    ...values,
  });
};

/** Always gives a list. Routes pass one value or several, and records hold "" for none. */
export const listOf = <Item extends string | number>(given?: Item | readonly Item[] | null): Item[] =>
  (typeof given === 'object' ? [...(given ?? [])] : [given]).filter((item): item is Item => Boolean(item));

/** The subjects that the page before has chosen. An instrument or a language counts only if it is known which one. */
export const givenSubjects = ({ subject, otherValue }: NewCaseParams): string[] =>
  listOf(subject).filter((id) => !isSkill(id) || otherValue);

export const givenExam = ({ examType }: NewCaseParams): string =>
  examType ?? SearchCaseManager.getFilter().examType ?? '';

/** The dates that are still to come, and only the lessons that have any. */
const datesLeft = (schedule: LessonSchedule): LessonSchedule =>
  schedule
    .map((dates) => dates.filter((date) => daysSince(date, serverTime()) <= 0))
    .filter((dates) => dates.length > 0);

/** The lesson times of an earlier case. If all its dates have passed, the times are left open. */
const timesOf = ({
  TimeMode: timeMode,
  LessonSchedule,
}: Pick<CaseRecord, 'TimeMode' | 'LessonSchedule'>): DraftValues => {
  const left = datesLeft(LessonSchedule ?? []);
  const isOver = timeMode === TimeMode.dates && left.length === 0;
  return { TimeMode: isOver ? TimeMode.notChosen : timeMode, LessonSchedule: left };
};

/** Fee and length of the lessons, by the hour also if the earlier case was priced by 45 minutes. */
const inHours = (earlier: SomeCase): DraftValues => {
  const Price = lowestFee(earlier);
  if (isHourly(earlier)) return { SalaryBase: 1, Price };
  return {
    SalaryBase: 1,
    Price: Price && Math.round(Price / Number(earlier.SalaryBase)),
    HourPerLesson: lessonHours(earlier),
  };
};

/** An earlier case's answers, without its tutors. A flexible fee becomes its lower end. Drafts ignore other fields. */
export const copyOf = ({ CaseType, NumOfClass, TutorIDList, ...earlier }: CaseRecord): DraftValues => ({
  ...earlier,
  ...timesOf(earlier),
  ...inHours(earlier),
  Address: earlier.Address && listOf(earlier.Address),
  ChargeMode: 'fixed',
  PriceRange: [],
  TutorSex: 'Both',
  StudentSex: earlier.StudentSex ?? '',
});
