/*
 * Checks a choice made of id and exam pairs: how taps change it, how stored values are read, and
 * which tabs and sections are drawn. Tap outcomes are mostly compared whole, so an unexpected
 * toast fails a case just as a wrong list does. Toasts and tab names are compared as Chinese text,
 * so they depend on the translations.
 */
import { describe, expect, it } from 'vitest';
import {
  type ExamSubjectEntry,
  examSubjectSections,
  examTabs,
  readEntries,
  tapExamSubject,
} from './multiExamRules';
import type { SubjectTables } from './subjectRules';

const local = (id: string): ExamSubjectEntry => ({ id, examType: 'local' });
const ib = (id: string): ExamSubjectEntry => ({ id, examType: 'IB' });

describe('choosing subjects of several exams', () => {
  // Two entries are equal if both id and exam match. With equal ones at 0 and 2, the last is
  // dropped, which leaves 0 and 1.
  it.each<[string, ExamSubjectEntry[], ExamSubjectEntry, ExamSubjectEntry[]]>([
    ['adds the same subject under another exam', [local('math')], ib('math'), [local('math'), ib('math')]],
    ['removes it under one exam only', [local('math'), ib('math')], ib('math'), [local('math')]],
    [
      'removes the last of two equal entries',
      [ib('math'), ib('law'), ib('math')],
      ib('math'),
      [ib('math'), ib('law')],
    ],
  ])('%s', (_, entries, tapped, expected) => {
    expect(tapExamSubject(entries, tapped)).toEqual({ state: expected });
  });

  it('counts the limit over all exams', () => {
    const entries = [local('math'), ib('math')];
    expect(tapExamSubject(entries, ib('law'), 2)).toEqual({ state: entries, toast: '最多可選擇2個科目' });
    // A held entry is looked for before the limit is checked, so a full list can still shrink.
    expect(tapExamSubject(entries, ib('math'), 2).state).toEqual([local('math')]);
  });

  it('reads bare ids as local subjects and keeps entries of unknown exams', () => {
    expect(readEntries(['math', ib('law'), { id: 'art', examType: 'SAT' }])).toEqual([
      local('math'),
      ib('law'),
      { id: 'art', examType: 'SAT' },
    ]);
  });
});

describe('the tabs of a screen', () => {
  it('keep its order and leave out what is no tab', () => {
    expect(examTabs(['GCEAL', 'instrument', 'local']).map((tab) => tab.name)).toEqual([
      'GCE(AL)',
      '本地課程',
    ]);
  });

  it('mark a subject under its own exam, and show only the common core for quick matches', () => {
    const row = (id: string, type: string) => ({ id, type, shortName: id });
    const core = ['math', 'liberal_studies'].map((id) => row(id, 'core'));
    const tables: SubjectTables = {
      subject: [row('primary', 'core'), row('homework', 'core')],
      HKDSE: [...core, row('physics', 'science')],
      HKALE: [],
      HKCEE: [],
      IB: [row('math', 'science')],
      GCEAL: [],
      IGCSE: [],
      instrument: [],
      language: [],
    };
    // Both tables list math, so a star on the local tab would mean that the exam was ignored.
    const chosen = (tab: 'local' | 'IB') =>
      examSubjectSections([ib('math')], tab, tables).flatMap(({ buttons }) =>
        buttons.filter((b) => b.selected),
      );
    expect(chosen('local')).toEqual([]);
    expect(chosen('IB')).toHaveLength(1);

    const quick = { speedDating: true, showPrimary: true };
    const [section, ...rest] = examSubjectSections([], 'local', tables, quick);
    // `liberal_studies` is core but not a quick-match subject, and physics isn't core, so both
    // drop out.
    expect(section?.buttons.map((button) => button.id)).toEqual(['math', 'primary', 'homework']);
    // IB lists math as science. A quick match needs the type core as well as a listed id, so no
    // section is left.
    expect([...rest, ...examSubjectSections([], 'IB', tables, quick)]).toEqual([]);
  });
});
