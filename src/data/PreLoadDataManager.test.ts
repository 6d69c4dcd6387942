/*
 * Checks the merged reference data as a whole, so a table added to it is covered without a new
 * test. The module first picks the tables out of the data object, and one parameterised test then
 * walks through their rows and looks each one up again by its id. The remaining tests pin down
 * what the getters answer for missing, empty and unknown ids, where they differ from one another.
 */
import { describe, expect, it } from 'vitest';
import { lookup } from './lookup';
import { PreLoadDataManager as data } from './PreLoadDataManager';

type Row = { id: string | number };

/**
 * Looks at the first element only. Functions, lists of bare texts such as the grades, and empty
 * arrays are left out, so a table that becomes empty drops out of the tests without a failure.
 */
const isTable = (field: [string, unknown]): field is [string, Row[]] =>
  Array.isArray(field[1]) && typeof field[1][0] === 'object';

const tables = Object.entries<unknown>(data).filter(isTable);

describe('reference tables', () => {
  it.each(tables)('%s finds each row by its id and names it', (_, table) => {
    for (const row of table) {
      // Numbers, lists and other values of a row are not compared, only its texts. The id is
      // skipped because it need not be a readable text.
      const texts = Object.entries(row).filter(
        ([field, value]) => field !== 'id' && typeof value === 'string',
      );
      expect(texts).not.toEqual([]);
      for (const [field, text] of texts) {
        // The pattern wants at least one character and no "[" at the start, so an empty text fails
        // too.
        expect(text, `${row.id}.${field}`).toMatch(/^[^[]/);
        // This also catches a repeated id: if two rows shared one but had different texts, the
        // lookup could match only one of them.
        expect(lookup(table, row.id, field as keyof Row)).toBe(text);
      }
    }
  });

  it('compares ids as texts and gives an unknown id back', () => {
    expect(data.getWeekDay(3)).toBe(data.getWeekDay('3'));
    // A list of one element turns into the same text as the element: `String(['piano'])` is
    // "piano".
    expect(lookup(data.musicInstrument, ['piano'], 'name')).toBe('鋼琴');
    expect(data.getInstrumentData('烏克麗麗')).toBe('烏克麗麗');
    expect(data.getLanguageLevelData('L3')).toBe('L3');
  });

  it('gives the whole table without an id', () => {
    expect(data.getPopularSubject()).toBe(data.popularSubject);
    expect(data.getIBSubject('')).toBe(data.ibSubject);
    expect(data.getLanguageData(null)).toBe(data.languageData);
    expect(data.getInstrumentData()).toBe(data.musicInstrument);
    // Unlike `getIBSubject`, this getter gives the whole table only when the id is left out, not
    // for an empty text.
    expect(data.getInstrumentData('')).toBe('');
    expect(data.getWithdrawMethod()).toBe(data.withdrawMethod);
  });

  // The answers in these rows are computed while the tests are collected, so a getter that throws
  // here stops the whole file, not one case.
  it.each([
    ['withdrawMethod', data.getWithdrawMethod('Cheque'), ''],
    ['studentRole', data.getStudentRole('teacher'), data.studentRole],
    ['weekDay', data.getWeekDay(''), undefined],
    ['instrument icon', data.getInstrumentIcon(), undefined],
    ['subject icon', data.getSubjectIcon('combined_sci_phybio'), 'icon_subject_others'],
    ['exam system icon', data.getInternationalIcon(), 'icon_subject_others'],
    ['subject type', data.getSubjectType('piano'), ''],
    ['subject without a type', data.getSubjectType('management'), undefined],
  ])('has its own answer for an unknown %s', (_, answer, expected) => {
    expect(answer).toBe(expected);
  });

  it('fills the grade into music levels', () => {
    expect(data.getStudentMusicLevel('L3')).toBe('3級');
    expect(data.getStudentMusicLevel('L8above')).toBe('8級以上');
  });

  it('makes selector rows of bare ids and of rows without a name', () => {
    const complete = { id: 'F1', name: '中一' };
    const rows = data.getArrayObject(['K', complete, { id: 'F2', name: '' }]);
    expect(rows).toEqual([{ id: 'K', name: 'K' }, complete, { id: 'F2', name: 'F2' }]);
  });
});

describe('exam grades', () => {
  it('gives bare grades or selector rows', () => {
    expect(data.getHKDSEGradeData()[0]).toBe('5**');
    // Any text that isn't empty asks for selector rows, here the name of the exam.
    expect(data.getHKDSEGradeData('HKDSE')[0]).toEqual({ id: '5**', name: '5**' });
    expect(data.getInternationalGradeData()).toBe(data.ibGradeData);
    expect(data.getInternationalGradeData(null)).toBe(data.ibGradeData);
    expect(data.getInternationalGradeData('GCEAL')?.[0]).toEqual({ id: 'A*', name: 'A*' });
    expect(data.getInternationalGradeData('HKDSE')).toBeNull();
  });

  it('adds levels to the letters of HKCEE Chinese and English only', () => {
    // Six levels come first, then the six letters; any other subject gets the letters alone.
    expect(data.getHKCEEGradeData(null, 'chinese_overall').join()).toBe('5*,5,4,3,2,1,A,B,C,D,E,F');
    expect(data.getHKCEEGradeData(null, 'math').join()).toBe('A,B,C,D,E,F');
  });
});

describe('getErrorMessage', () => {
  it('has a text for each known code', () => {
    expect(data.getErrorMessage(-1010)).toBe('此電話號碼已被封鎖，如有疑問請聯絡客服');
    expect(data.getErrorMessage('-1010')).toBe(data.getErrorMessage(-1010));
    for (const code of Object.keys(data.errorCodeMapping)) {
      // Stricter than the check of the tables: "[" may not occur anywhere in the message.
      expect(data.getErrorMessage(code)).toMatch(/^[^[]+$/);
    }
  });

  it('names the code that it does not know', () => {
    expect(data.getErrorMessage(-9998)).toBe('系統發生錯誤，請稍後再試（錯誤代碼：-9998）');
  });
});
