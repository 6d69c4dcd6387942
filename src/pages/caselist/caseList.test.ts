/*
 * Pins down the rules behind the case list: which reminder a profile gets, and how filters are
 * built, narrowed and cleared. The reminder cases start from one sound profile and spoil it field
 * by field. The filter cases go from a tutor's profile to search fields, then to the picker, the
 * levels on offer and the chips, whose `rest` is the filter left once that chip is removed.
 */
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
  // Exactly 14 days, or 336 hours, before `time`, which already counts as stale. The sound profile
  // is one unit younger and so just passes.
  const stale = time - 14 * 24 * HOUR;
  const sound = {
    CompletedProfile: true,
    PriceSetting: { P1: { group: 50 } },
    openApplyDate: stale + 1,
    TimetableUpdateDate: stale + 1,
  };
  // The rows also fix the order: a stale openApplyDate yields 'vacancy' even though the timetable
  // date is missing. An empty record lacks its profile, whereas null skips that check and ends at
  // 'prices'.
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
  // One local subject is enough to drop the international ones and the exam type. With
  // international subjects alone, the IB one wins over the GCEAL one.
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
    // The instrument was added for the search and has no name yet, so the picker shows music
    // alone.
    expect(pickedSubjects(filter)).toEqual(['music']);
  });

  it.each([
    [[], { P1: true, L3: false }],
    [['math', 'physics'], { P1: true, L3: false }],
    [['instrument'], { P1: false, L3: true, advanced: false }],
    [['math', 'instrument', 'language'], { P1: true, L3: true, advanced: true }],
  ])('offers each level of the subjects %j once', (subject, offered) => {
    const levels = getCorrectLevelArray({ subject }).map(({ id }) => id);
    // A Set keeps the first of each id, so a repeated level would make the two lists differ in
    // length.
    expect(levels).toEqual([...new Set(levels)]);
    for (const [level, isOffered] of Object.entries(offered)) expect(levels.includes(level)).toBe(isOffered);
  });

  it('leaves the picker any subject until the instrument is named', () => {
    const subject = ['instrument'];
    expect(pickedSubjects({ subject })).toEqual([]);
    expect(pickedSubjects({ subject, otherValue: 'piano' })).toEqual(subject);
  });

  it('drops just the levels that none of the new subjects has', () => {
    const filter = { subject: ['math', 'instrument'], year: ['L3', 'P1', 'P2'] };
    expect(withSubjects(filter, { subject: ['instrument'] }).year).toEqual(['L3']);
    expect(withSubjects(filter, { subject: ['math'] }).year).toEqual(['P1', 'P2']);
    // Two subject chips come first, then three level chips. Removing math leaves L3, removing the
    // instrument leaves P1 and P2, and each level chip takes away just its own level.
    expect(filterChips(filter).map(({ rest }) => rest.year)).toEqual([
      ['L3'],
      ['P1', 'P2'],
      ['P1', 'P2'],
      ['L3', 'P2'],
      ['L3', 'P1'],
    ]);
    expect(filterChips({ subject: ['math'], examType: 'IB', year: ['I11'] })[0]?.rest).toMatchObject({
      examType: null,
      year: ['I11'],
    });
  });

  it('keeps the international levels of a tutor who teaches local subjects too', () => {
    const filter = filterOfProfile({
      Expected_Teach_Subject: ['math', 'physics', { id: 'math', examType: 'IB' }],
      Teach_student_level: ['international_k'],
    });
    expect(filterChips(filter)[0]?.rest.year).toEqual(['PG', 'I0']);
    // International levels survive only beside their own subjects: choosing new ones, whether an
    // instrument or plain math, empties the list.
    expect(withSubjects(filter, { subject: ['instrument'], otherValue: 'piano' }).year).toEqual([]);
    expect(withSubjects({ ...filter, examType: 'IB' }, { subject: ['math'] }).year).toEqual([]);
    expect(withSubjects({ ...filter, subject: [] }, { subject: ['math'] }).year).toEqual([]);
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
    // Should there be no chip, the filter with price 1 is compared instead, so a missing chip is
    // not mistaken for an empty filter.
    expect(searchSignature(chip?.rest ?? { price: 1 }, [])).toBe(searchSignature(unfiltered(), []));
  });
});
