/*
 * Describes the rows of a case's details as data: a label, a test for a value and a way to format
 * it. An order lists row ids line by line; `shownLines` drops the single rows without a value, and
 * `rowText` gives the text for each id that remains. A new row needs an entry in `rows` and a
 * place in an order to be shown.
 */
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { type TranslationKey, t } from '@/i18n/Translations';
import { hidePhoneNumber } from '@/tools/contactGuards';
import { inHongKong } from '@/tools/dates';
import { isGroupCase, isShortTermCourse, type SomeCase } from '../caseRules';
import { lengthText, lessonPlaceText } from '../caseTexts';

export const NO_VALUE = '--';

interface CaseRow {
  label: TranslationKey;
  isPresent(record: SomeCase): boolean;
  /** An empty value is shown as `NO_VALUE`. The lesson time has no `text`, as it is drawn in lines. */
  text?(record: SomeCase): string | 0 | false | null | undefined;
}

/**
 * Only null and undefined count as missing. A lesson count of 0 is therefore present, although
 * `rowText` shows it as "--".
 */
const has = (field: keyof SomeCase) => (record: SomeCase) => record[field] != null;

export const hasWeeklyTimes = ({ Time }: SomeCase): boolean => Object.keys(Time ?? {}).length > 0;

export const hasLessonDates = ({ LessonSchedule }: SomeCase): boolean => Boolean(LessonSchedule?.length);

const modeText = (record: SomeCase): string => {
  const name = String(PreLoadDataManager.getTutorialModeTwoData(record.TutorialMode2));
  return isGroupCase(record)
    ? `${name}${t('Tab2_Tutor.CaseDetail.pair')}${record.TutorialMode3 ?? NO_VALUE}`
    : name;
};

const rows = {
  studentSex: {
    label: 'Tab2_Tutor.CaseDetail.ssex',
    isPresent: has('StudentSex'),
    text: ({ StudentSex }) => StudentSex && PreLoadDataManager.getSexTutorList(StudentSex),
  },
  tutorSex: {
    label: 'Tab2_Tutor.CaseDetail.tsex',
    isPresent: has('TutorSex'),
    text: ({ TutorSex }) => TutorSex && PreLoadDataManager.getSexData(TutorSex),
  },
  mode: {
    label: 'Tab2_Tutor.CaseDetail.tmo',
    isPresent: has('TutorialMode2'),
    text: (record) => record.TutorialMode2 != null && modeText(record),
  },
  place: {
    label: 'Tab2_Tutor.CaseDetail.tm',
    isPresent: has('TutorialMode1'),
    text: ({ TutorialMode1 }) => TutorialMode1 != null && lessonPlaceText(TutorialMode1),
  },
  lessonsPerWeek: {
    label: 'Tab2_Tutor.CaseDetail.wl',
    isPresent: has('NumberLeson'),
    // A short-term course yields false here, which `rowText` turns into "--", so its line keeps
    // both rows.
    text: (record) =>
      !isShortTermCourse(record) &&
      record.NumberLeson &&
      `${record.NumberLeson}${t('Tab2_Tutor.CaseDetail.lesson')}`,
  },
  lessonLength: {
    label: 'Tab2_Tutor.CaseDetail.rl',
    isPresent: has('HourPerLesson'),
    text: (record) => record.HourPerLesson && lengthText(record),
  },
  lessonTime: {
    label: 'Tab2_Tutor.CaseDetail.lt',
    // Either kind of timetable is enough, as a case may have weekly times or a list of dated
    // lessons.
    isPresent: (record) => hasWeeklyTimes(record) || hasLessonDates(record),
  },
  requirement: {
    label: 'Tab2_Tutor.CaseDetail.sr',
    isPresent: has('Requirement'),
    text: ({ Requirement }) => hidePhoneNumber(Requirement, true),
  },
  firstLesson: {
    label: 'Tab2_Tutor.CaseDetail.ft',
    isPresent: has('FirstLessonTime'),
    text: ({ FirstLessonTime }) => FirstLessonTime && inHongKong(FirstLessonTime).format('YYYY-MM-DD HH:mm'),
  },
  detailAddress: {
    label: 'Tab2_Tutor.CaseDetail.dl',
    isPresent: ({ DetailAddress }) => Boolean(DetailAddress),
    text: ({ DetailAddress }) => DetailAddress,
  },
} satisfies Record<string, CaseRow>;

export type CaseRowId = keyof typeof rows;

/**
 * `satisfies` keeps the exact keys for `CaseRowId`; this wider type lets `text` be called as
 * optional on any row.
 */
export const caseRows: Record<CaseRowId, CaseRow> = rows;

/** Lines from top to bottom, each with its rows from left to right. */
export type RowOrder = readonly (readonly CaseRowId[])[];

/**
 * Lines of two are shown even if both values are missing, because `shownLines` tests only lines
 * with a single row.
 */
const PAIRS: RowOrder = [
  ['studentSex', 'mode'],
  ['place', 'lessonsPerWeek'],
  ['lessonLength', 'detailAddress'],
];

export const DEFAULT_ORDER: RowOrder = [...PAIRS, ['lessonTime'], ['requirement']];

export const CHATROOM_ORDER: RowOrder = [...PAIRS, ['firstLesson'], ['lessonTime'], ['requirement']];

/** The lines to show. A row that is alone on its line is left out if the case has no value for it. */
export const shownLines = (record: SomeCase, order: RowOrder): RowOrder =>
  order.filter((line) => line.length > 1 || line.some((id) => caseRows[id].isPresent(record)));

/**
 * `||` is needed rather than `??`: the formatters also return false, 0 or "" for no value, and
 * each must become "--".
 */
export const rowText = (record: SomeCase, id: CaseRowId): string => caseRows[id].text?.(record) || NO_VALUE;
