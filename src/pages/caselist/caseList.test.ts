import { describe, expect, it } from 'vitest';
import { HOUR } from '@/tools/durations';
import { profileReminder } from './header/reminders';
import { filterOfProfile, searchFields, unfiltered } from './list/caseSearch';
import {
  filterChips,
  getCorrectLevelArray,
  pickedSubjects,
  searchSignature,
  withSubjects,
} from './sheet/filterRules';

describe('the reminder of a profile', () => {
  const time = 1000 * HOUR;
  const stale = time - 14 * 24 * HOUR;
  const sound = {
    CompletedProfile: true,
    PriceSetting: { P1: { group: 50 } },
    openApplyDate: stale + 1,
    TimetableUpdateDate: stale + 1,
  };
  it.each([
    [sound, undefined],
    [{}, 'profile'],
    [null, 'prices'],
    [{ ...sound, PriceSetting: { P1: { individual: 0, group: 0 } } }, 'prices'],
    [{ ...sound, openApplyDate: stale, TimetableUpdateDate: null }, 'vacancy'],
    [{ ...sound, TimetableUpdateDate: stale }, 'timetable'],
  ])('of %j is %s', (tutor, reminder) => {
    expect(profileReminder(tutor, time)).toBe(reminder);
  });
});

describe('the filter', () => {
  const international = [
    { id: 'physics', examType: 'GCEAL' },
    { id: 'eng_lang_a', examType: 'IB' },
  ];
  it.each([
    [international, { subject: ['eng_lang_a'], examType: 'IB' }],
    [[...international, 'math'], { subject: ['math'] }],
    [undefined, {}],
  ])('follows the subjects %j by their ids', (Expected_Teach_Subject, fields) => {
    expect(searchFields(filterOfProfile({ Expected_Teach_Subject }))).toEqual(fields);
  });

  it('finds cases for an instrument for a tutor who teaches its grades', () => {
    const pianist = { Expected_Teach_Subject: ['music'], Teach_student_level: ['music_instrument'] };
    const filter = filterOfProfile(pianist);
    expect(filter).toMatchObject({
      subject: ['music', 'instrument'],
      year: expect.arrayContaining(['L3']),
    });
    expect(pickedSubjects(filter)).toEqual(['music']);
    expect(getCorrectLevelArray(filter)).toContainEqual(expect.objectContaining({ id: 'F1' }));
  });

  it('for an instrument alone offers its grades, and any subject until the instrument is named', () => {
    const subject = ['instrument'];
    expect(getCorrectLevelArray({ subject })).toContainEqual(expect.objectContaining({ id: 'L3' }));
    expect(pickedSubjects({ subject })).toEqual([]);
    expect(pickedSubjects({ subject, otherValue: 'piano' })).toEqual(subject);
  });

  it('drops the levels that the new subjects do not have', () => {
    const filter = { year: ['P1', 'P2'] };
    expect(withSubjects(filter, { subject: ['instrument'] }).year).toEqual([]);
    expect(withSubjects(filter, { subject: ['math'] }).year).toEqual(['P1', 'P2']);
    expect(withSubjects({ subject: ['math'] }, { subject: [], examType: 'IB' }).examType).toBeNull();
  });

  it('filters nothing once its last chip is gone', () => {
    const [chip, ...others] = filterChips({
      subject: ['instrument'],
      otherValue: 'piano',
      examType: 'IB',
      price: 0,
      maxPrice: 1000,
    });
    expect(others).toEqual([]);
    expect(searchSignature(chip?.rest ?? { price: 1 }, [])).toBe(searchSignature(unfiltered(), []));
  });
});
