/*
 * Checks the picker with tabs, from opening a stored choice to drawing its sections. `play` opens
 * a state and feeds every step the state left by the one before, so a case covers a whole sequence
 * of taps and typed texts. `drawn` turns the sections into lines of text, which makes order,
 * labels and selection visible in one comparison. Both go through `openSubjects`, so a fault in
 * opening shows up in their cases too.
 */
import { describe, expect, it } from 'vitest';
import {
  changeRefusal,
  changeTab,
  openSubjects,
  type SubjectExtras,
  type SubjectOpening,
  type SubjectState,
  type SubjectTables,
  subjectSections,
  tapSubject,
  typeSubject,
} from './subjectRules';

const ALONE = 'IELTS不能與其他科目同時選擇';
const TWO_AT_MOST = '最多可選擇2個科目';
const CLEAR_FIRST = '不能同時選擇不同類別的科目，請先取消已選科目';

/** Taps (`piano`) and typed subjects (`"結他"`), one after another, with the limit of the form for a new case. */
const play = (opening: SubjectOpening, steps: string[], limit = 2) => {
  const toasts: string[] = [];
  const state = steps.reduce<SubjectState>((before, step) => {
    // The slice takes off the quotes, so `""` types an empty text, which clears the typed subject.
    const outcome = step.startsWith('"')
      ? typeSubject(before, step.slice(1, -1), limit)
      : tapSubject(before, step, limit);
    if (outcome.toast) toasts.push(outcome.toast);
    return outcome.state;
  }, openSubjects(opening));
  // An empty list joins to "", so "" in a case means no subjects or no toasts.
  return [state.subjects.join(), state.otherText, toasts.join()];
};

describe('choosing subjects', () => {
  // On tabs 0 and 1 a typed subject is held as `other` with its text apart, so a typed "math" and
  // the button `math` can both be chosen. On tabs 2 and 3 the list holds just the name of the tab
  // and the text holds the choice: piano, then violin gives `instrument` and "violin", and a
  // second tap on the same button clears both.
  it.each<[tab: number, taps: string[], subjects: string, otherText: string, toasts: string]>([
    [0, ['math', 'physics'], 'math,physics', '', ''],
    [0, ['math', 'physics', 'math'], 'physics', '', ''],
    [0, ['math', 'physics', 'biology'], 'math,physics', '', TWO_AT_MOST],
    [0, ['ielts', 'math'], 'ielts', '', ALONE],
    [0, ['math', 'ielts'], 'math', '', ALONE],
    [0, ['ielts', '"編程"'], 'ielts', '', ALONE],
    [0, ['math', '"編 程 "'], 'math,other', '編程', ''],
    [0, ['math', '"編程"', '"編程班"'], 'math,other', '編程班', ''],
    [0, ['math', '"編程"', '" "'], 'math', '', ''],
    [0, ['"math"', 'math'], 'other,math', 'math', ''],
    [1, ['math', '"Latin"', 'physics'], 'math,other', 'Latin', TWO_AT_MOST],
    [2, ['piano', 'violin'], 'instrument', 'violin', ''],
    [2, ['piano', 'violin', 'piano'], 'instrument', 'piano', ''],
    [2, ['piano', 'piano'], '', '', ''],
    [2, ['piano', '"結他"', '"小結他"'], 'instrument', '小結他', ''],
    [2, ['"結他"', '""'], '', '', ''],
    [3, ['japanese', 'korean', 'korean'], '', '', ''],
    [3, ['korean', '"泰文"'], 'language', '泰文', ''],
  ])('tab %i: %j', (selectedTag, taps, ...expected) => {
    expect(play({ selectedTag }, taps)).toEqual(expected);
  });

  it('takes any number without a limit', () => {
    // A limit of 0 means none, so three subjects pass where the default of 2 would refuse the
    // third.
    expect(play({}, ['math', 'physics', 'biology'], 0)[0]).toBe('math,physics,biology');
  });

  it('keeps the tab and the exam until nothing is chosen', () => {
    const chosen = openSubjects({ value: ['math'], examType: 'IB' });
    expect(changeTab(chosen, 'local')).toEqual({ state: chosen, toast: CLEAR_FIRST });
    // The open tab is compared first, so a tap on it gives no toast even while subjects are
    // chosen.
    expect(changeTab(chosen, 'international')).toEqual({ state: chosen });
    expect(changeRefusal(chosen)).toBe(CLEAR_FIRST);

    // Only the list of subjects blocks a change. The leftover text doesn't, and the change of tab
    // wipes it together with the exam.
    const cleared = { ...chosen, subjects: [], otherText: 'Latin' };
    expect(changeRefusal(cleared)).toBeUndefined();
    expect(changeTab(cleared, 'instrument').state).toEqual({
      tab: 'instrument',
      subjects: [],
      otherText: '',
      examType: '',
    });
  });
});

describe('the opening tab', () => {
  // A tag above 0 beats the chosen subjects, and these beat the exam. Tag 0 counts as not given,
  // so a held instrument opens its own tab although the exam is IB.
  it.each<[SubjectOpening, SubjectState['tab']]>([
    [{}, 'local'],
    [{ examType: 'HKALE', value: ['math'] }, 'local'],
    [{ examType: 'IGCSE' }, 'international'],
    [{ value: ['instrument'], otherValue: 'piano', examType: 'IB', selectedTag: 0 }, 'instrument'],
    [{ value: ['language'] }, 'language'],
    [{ value: ['instrument'], selectedTag: 3 }, 'language'],
  ])('%j shows %s', (opening, tab) => {
    expect(openSubjects(opening).tab).toBe(tab);
  });
});

const row = (id: string, type?: string) => ({ id, type, shortName: id });

/**
 * Some rows are there to be left out: no section has the type `sub` or `others`, so
 * `chinese_reading` and the row `others` are never drawn. The languages have no type at all, which
 * works because their tab isn't split by type.
 */
const tables: SubjectTables = {
  subject: [row('math', 'core'), row('primary', 'core'), row('homework', 'core')],
  HKDSE: [row('physics', 'science'), row('math', 'core'), row('chinese_reading', 'sub'), row('tl', 'other')],
  HKALE: [row('gpa', 'other')],
  HKCEE: [row('account', 'business')],
  IB: [row('math', 'science'), row('economics', 'business')],
  GCEAL: [row('law', 'arts')],
  IGCSE: [row('german', 'arts')],
  instrument: [
    row('piano', 'western'),
    row('erhu', 'eastern'),
    row('vocal', 'other'),
    row('others', 'others'),
  ],
  language: [row('korean'), row('french')],
};

/** Each section as a line. Chosen buttons have a star. */
const drawn = (opening: SubjectOpening, extras?: SubjectExtras) =>
  subjectSections(openSubjects(opening), tables, extras).map(
    ({ title, buttons }) =>
      `${title}: ${buttons.map(({ label, selected }) => label + (selected ? '*' : '')).join(' ')}`,
  );

describe('the sections of a tab', () => {
  const everything = { showPrimary: true, showIELTS: true, isManualInput: true };

  // The button for typing takes the typed text as its label and a star only if the text isn't in
  // the table: "erhu" stars its own button, "結他" the one for typing. Without an international exam
  // tab 1 has no rows, and then even that button is missing. The language line starts with a colon
  // because its section has an empty title.
  it.each<[SubjectOpening, SubjectExtras | undefined, string[]]>([
    [{ value: ['math'] }, undefined, ['核心科目: math*', '理科: physics', '其他: tl']],
    [
      { value: ['homework', 'other'], otherValue: '編程' },
      everything,
      ['核心科目: math primary homework*', '理科: physics', '其他: tl IELTS 編程*'],
    ],
    [{ examType: 'HKALE' }, undefined, ['其他: gpa']],
    [{ examType: 'IB' }, undefined, ['理科: math', '商科: economics']],
    [{ examType: 'IB' }, everything, ['理科: math', '商科: economics', '其他: 自行輸入']],
    [{ selectedTag: 1 }, everything, []],
    [{ selectedTag: 1, examType: 'HKDSE' }, everything, []],
    [
      { value: ['instrument'], otherValue: 'erhu' },
      everything,
      ['西樂: piano', '中樂: erhu*', '其他: vocal 自行輸入'],
    ],
    [
      { value: ['instrument'], otherValue: '結他' },
      everything,
      ['西樂: piano', '中樂: erhu', '其他: vocal 結他*'],
    ],
    [{ value: ['language'], otherValue: 'french' }, everything, [': korean french* 自行輸入']],
  ])('%j with %j', (opening, extras, sections) => {
    expect(drawn(opening, extras)).toEqual(sections);
  });
});
