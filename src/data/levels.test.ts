/*
 * Checks the names of levels, the expansion of teaching groups, the ranking groups and the
 * schooling lists. The expected names are Chinese, so the tests rely on that language being in
 * force when they run.
 */
import { describe, expect, it } from 'vitest';
import { levelData as data } from './levels';

describe('levels', () => {
  // `ielts` and undefined have no row, so they come back unchanged.
  it.each([
    ['F2', false, '中二'],
    ['I3', false, 'Year 3'],
    ['I3', true, '國際學校 Year 3'],
    ['L8above', false, '8級以上'],
    ['primary', true, '初級'],
    ['ielts', false, 'ielts'],
    [undefined, false, undefined],
  ])('calls %s (long name: %s) %s', (id, isLong, name) => {
    expect(data.getStudentLevel(id, isLong)).toBe(name);
  });

  it('joins the names of several levels', () => {
    expect(data.getStudentLevels(['P1', 'I2'])).toBe('小一, Year 2');
    expect(data.getStudentLevels(undefined)).toBe('');
  });

  it('tells local levels from international ones by the id that comes back', () => {
    expect([data.getDSEStudentLevel('P1'), data.getDSEStudentLevel('I1')]).toEqual(['小一', 'I1']);
    expect([data.getInternationalStudentLevel('P1'), data.getInternationalStudentLevel('PG')]).toEqual([
      'P1',
      'Playgroup',
    ]);
  });

  // The result follows the order of the table, and a repeated group counts once. `ielts` is a
  // group without levels, and `P1` is a level, not a group.
  it.each([
    [['f4-f6', 'k', 'k'], 'K F4 F5 F6'],
    [['langauge', 'primary'], 'P1 P2 P3 P4 P5 P6 primary intermediate advanced'],
    [['ielts', 'P1'], ''],
    [undefined, ''],
  ])('expands the teaching groups %j to "%s"', (groups, levels) => {
    expect(data.getTeachStudentLevel(groups).join(' ')).toBe(levels);
  });

  it.each([
    ['P6', 'primary'],
    ['F3', 'f1-f3'],
    ['F4', 'f4-f6'],
    ['I0', 'international'],
    ['I13', 'international'],
    ['PG', 'all'],
    ['K', 'all'],
    [undefined, 'all'],
  ])('ranks tutors for %s in the group %s', (level, group) => {
    expect(data.getTeachStudentLevelGroup(level)).toBe(group);
  });

  it('gives the schooling lists, or one name in either length', () => {
    // `toBe` demands the same array, not an equal copy.
    expect(data.getEducationLevelData()).toBe(data.educationLevelData);
    // The empty text is looked up like an id here, whereas the last getter below takes it as no
    // id.
    expect(data.getEducationLevelData('')).toBe('');
    expect(data.getEducationLevelData('UG')).toBe('大學本科生');
    expect(data.getEducationLevelData('UG', true)).toBe('本科生');
    expect(data.getTeachStudentLevelData('')).toBe(data.teachStudentLevelData);
  });
});
