/*
 * Pins the option tables and their getters to the results that callers see. An unmatched id comes
 * back unchanged from the getters of names, while the two mode getters answer with their whole
 * list. Checks with toBe on a list demand the very same array, not an equal copy.
 */
import { describe, expect, it } from 'vitest';
import { CURRENT_TEACHER, FULL_TIME_TUTOR, NO_IELTS_SCORE } from '@/i18n/storedTexts';
import { profileOptionData as data } from './profileOptions';

describe('profile options', () => {
  it('keeps the wanted sex apart from a person’s own', () => {
    // 'Both' is an id of the wanted sexes alone, so the other getter finds no row and hands the id
    // back.
    expect([data.getSexData('Both'), data.getSexTutorList('Both')]).toEqual(['不限', 'Both']);
    expect(data.getSexTutorList('')).toBe(data.sexTutorList);
  });

  it('finds a tutorial mode, or gives them all', () => {
    expect(data.getTutorialModelOne(3).name).toBe('視像補習');
    expect(data.getTutorialModelOne(5)).toBe(data.tutorialMode1);
    expect(data.getTutorialModelOne()).toBe(data.tutorialMode1);
    expect(data.getTutorialModelTwo(1).name).toBe('小組');
    expect(data.getTutorialModelTwo(2)).toBe(data.tutorialMode2);
    expect([data.getTutorialModeOneData('2'), data.getTutorialModeOneData(7)]).toEqual(['上門或不上門', 7]);
  });

  it('counts years of teaching', () => {
    expect(data.getTeachExpData('6-10yr')).toBe('6-10年');
    expect(data.getTeachExpData('')).toBe('');
    expect(data.getTeachExpData()).toBe(data.teachExpData);
  });

  it.each([
    ['HKSYU', 'HKYSU'],
    ['CCCU', 'UOWCHK'],
    ['PolyU', 'PolyU'],
    ['Oxford', 'Oxford'],
  ])('shortens the university %s to %s', (id, shortForm) => {
    expect(data.getUniversityShortForm(id)).toBe(shortForm);
  });

  it('offers the texts that records are compared with', () => {
    expect(data.getWorkStatusData()).toEqual(expect.arrayContaining([FULL_TIME_TUTOR, CURRENT_TEACHER]));
    expect(data.getIELTSData().at(-1)).toBe(NO_IELTS_SCORE);
  });
});

describe('secondary schools', () => {
  const schools = data.getSecondarySchoolData();

  it('stand in the order of their English names, each once', () => {
    const names = schools.map(({ englishName }) => englishName);
    // Without a comparer, sort() goes by UTF-16 code units, so capitals come before small letters.
    // A new school must be placed by that order, and a duplicate fails too.
    expect(names).toEqual([...new Set(names)].sort());
    // A school without a Chinese name is represented by its English one.
    const stored = schools.map(({ chineseName, englishName }) => chineseName ?? englishName);
    expect(stored).toEqual([...new Set(stored)]);
  });

  it('include the famous ones under the same names', () => {
    const chineseNames = schools.map(({ chineseName }) => chineseName);
    expect(data.getFamousSecondarySchool().filter((name) => !chineseNames.includes(name))).toEqual([]);
  });
});
