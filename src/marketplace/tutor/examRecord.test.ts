/*
 * Checks the functions that edit a tutor's exam record: choosing and removing subjects, showing
 * and hiding results, and deciding whether the record can be saved. Records are built through
 * `chooseSubjects`, as an editor would do it, and then compared as a whole or through `rowsOf`.
 * Each edit returns a new record, so one record can serve as the start of several checks.
 */
import { describe, expect, it } from 'vitest';
import type { ExamSystem, SubjectGroup } from '@/net/records';
import {
  changeResult,
  chooseSubjects,
  isExamEdit,
  removeSubject,
  rowsOf,
  toggleNoExam,
  togglePublic,
} from './examRecord';

const empty: SubjectGroup = { key: [] };
const CHINESE_PAPERS = [
  'chinese_reading',
  'chinese_writing',
  'chinese_listening',
  'chinese_speaking',
  'chinese_compulsory',
];
const ENGLISH_PAPERS = ['english_reading', 'english_writing', 'english_listening', 'english_speaking'];

/** A record with these subjects, such as `HKDSE math`, which are chosen one after another. */
const recordWith = (...subjects: string[]): SubjectGroup =>
  subjects.reduce((record, entry) => {
    const [exam, subject] = entry.split(' ') as [ExamSystem, string];
    // `chooseSubjects` replaces the whole choice of an exam system, so the subjects already held
    // must be passed again or they would be removed.
    return chooseSubjects(record, exam, [...rowsOf(record, exam).map((row) => row.subject), subject]);
  }, empty);

/**
 * Without a `Score` the change holds `undefined`, which overwrites the present grade and so clears
 * it.
 */
const grade = (record: SubjectGroup, exam: ExamSystem, subject: string, Score?: string) =>
  changeResult(record, { exam, subject }, { Score });

describe('choosing subjects', () => {
  it('brings the papers of a language and takes them away again', () => {
    const chinese = recordWith('HKDSE chinese_overall');
    // The overall subject and its papers all start with the same result.
    const asked = { HKDSE: { Score: null, Language: 'CHINESE', Show: true } };
    expect(chinese).toEqual({
      key: ['chinese_overall', ...CHINESE_PAPERS],
      isNoExamResult: false,
      ...Object.fromEntries(['chinese_overall', ...CHINESE_PAPERS].map((id) => [id, asked])),
    });

    const graded = grade(chinese, 'HKDSE', 'chinese_reading', '5*');
    // The new key lists the rows that were kept, then the added ones: `math` and `english_overall`
    // as chosen, and the English papers last.
    const both = chooseSubjects(graded, 'HKDSE', [...graded.key, 'math', 'english_overall']);
    expect(both.key).toEqual([
      'chinese_overall',
      ...CHINESE_PAPERS,
      'math',
      'english_overall',
      ...ENGLISH_PAPERS,
    ]);
    expect(both.chinese_reading).toMatchObject({ HKDSE: { Score: '5*' } });

    // This record has English without any of its papers. As the subject isn't new, choosing it
    // again must not bring them back.
    const overall = { key: ['english_overall'], english_overall: both.english_overall };
    expect(chooseSubjects(overall, 'HKDSE', ['english_overall', 'math']).key).toEqual([
      'english_overall',
      'math',
    ]);

    // The Chinese papers are still in this list. They go all the same, because papers are taken
    // only from the overall subjects that are chosen.
    const unticked = both.key.filter((id) => id !== 'chinese_overall');
    const withoutChinese = ['math', 'english_overall', ...ENGLISH_PAPERS];
    expect(chooseSubjects(both, 'HKDSE', unticked).key).toEqual(withoutChinese);
    expect(removeSubject(both, { exam: 'HKDSE', subject: 'chinese_overall' }).key).toEqual(withoutChinese);
  });

  it('keeps a subject of two exam systems once, with a result for each', () => {
    const both = recordWith('IB math', 'IB physics', 'HKDSE physics', 'HKDSE math');
    // HKDSE comes before IB in the key, and physics was the first HKDSE subject, so it precedes
    // `math` although IB `math` was chosen first.
    expect(both.key).toEqual(['physics', 'math']);
    // Only the IB result of `math` goes. The subject keeps its place because HKDSE still uses it.
    expect(removeSubject(both, { exam: 'IB', subject: 'math' })).toEqual({
      key: ['physics', 'math'],
      isNoExamResult: false,
      math: { HKDSE: { Score: null, Language: 'English', Show: true } },
      physics: expect.objectContaining({ HKDSE: expect.anything(), IB: expect.anything() }),
    });
  });

  // Spelling matters here: `English` is a language the user can change, while `ENGLISH` and
  // `CHINESE` are fixed.
  it.each([
    ['IB physics', { Level: 'SL' }],
    ['IB math_studies', { Level: 'SL' }],
    ['IB chi_lang_b', { Level: null }],
    ['HKALE physics', { Language: 'English' }],
    ['HKALE chinese_literature', { Language: 'CHINESE' }],
    ['IGCSE english_literature', { Language: 'ENGLISH' }],
  ])('starts %s with %j', (entry, detail) => {
    expect(rowsOf(recordWith(entry), entry.split(' ')[0] as ExamSystem)[0]?.result).toEqual({
      Score: null,
      ...detail,
      Show: true,
    });
  });

  it('drops ids without a result', () => {
    // `gone` is in the key but has no results. Any change rebuilds the key from the results found,
    // which leaves it out.
    const stored = { ...recordWith('HKCEE biology'), key: ['gone', 'biology'] };
    expect(grade(stored, 'HKCEE', 'biology', 'A').key).toEqual(['biology']);
  });
});

describe('showing results', () => {
  const math = { exam: 'HKDSE', subject: 'math' } as const;
  const isShown = (record?: SubjectGroup) =>
    record && rowsOf(record, 'HKDSE').map(({ result }) => result.Show);

  it('keeps one subject of each exam system shown', () => {
    // The shown IB result doesn't count, as the rule applies to each exam system separately.
    expect(togglePublic(recordWith('HKDSE math', 'IB math'), math)).toBeUndefined();
    const hidden = togglePublic(recordWith('HKDSE math', 'HKDSE physics'), math);
    expect(isShown(hidden)).toEqual([false, true]);
    // With `math` hidden, physics is the last one shown. The check above has already proved that
    // `hidden` is a record, so this can't pass by accident.
    expect(hidden && togglePublic(hidden, { ...math, subject: 'physics' })).toBeUndefined();
  });

  it('shows a hidden subject again, also the only one', () => {
    // Hides the result directly, since `togglePublic` would refuse to hide the only one.
    const alone = changeResult(recordWith('HKDSE math'), math, { Show: false });
    expect(isShown(togglePublic(alone, math))).toEqual([true]);
  });
});

it('is ready once every local result has its grade, or there are none yet', () => {
  // Only the overall Chinese result and HKALE physics need a grade here. The Chinese papers, HKCEE
  // and IB don't hold up saving.
  const record = recordWith('HKDSE chinese_overall', 'HKALE physics', 'HKCEE math', 'IB math');
  const withChinese = grade(record, 'HKDSE', 'chinese_overall', '5');
  const complete = grade(withChinese, 'HKALE', 'physics', 'B');
  const cleared = toggleNoExam(complete);
  expect([empty, record, withChinese, complete, grade(complete, 'HKALE', 'physics')].map(isExamEdit)).toEqual(
    [false, false, false, true, false],
  );
  // Clearing the statement doesn't bring the deleted results back.
  expect([cleared, toggleNoExam(cleared)]).toEqual([
    { key: [], isNoExamResult: true },
    { key: [], isNoExamResult: false },
  ]);
  expect(isExamEdit(cleared)).toBe(true);
});
