/*
 * Checks the rules behind the search, the contact prices and the profile by calling plain
 * functions, with no component drawn and no server asked. Most cases are tables, where one row
 * holds the input and the expected result. Some expectations are finished Chinese texts, so they
 * also depend on the translations. Two of the profile checks read or compare fixed sample data,
 * which must change together with its expectations.
 */
import { describe, expect, it } from 'vitest';
import type { TutorInfoParams } from '@/managers/routeParams/tutorsearch';
import { subjectRows } from '@/marketplace/tutor/examRecord';
import { publicResults } from '@/marketplace/tutor/tutorFacts';
import { carriedSubject, offeredPrice, shownPrice } from './contact/contactRules';
import { chipsOf, emptyFilter, type SearchFilter, withFittingLevel } from './filter/searchFilter';
import { exampleProfile } from './profile/exampleProfile';
import { inTwoColumns, profileText, shareOfStars, withOpenersFields } from './profile/profileRules';
import { getResponse, getResponseTime } from './profile/responseTime';
import { searchRequest } from './search/searchRequest';

/**
 * Lets a case name only the fields it is about; a given field replaces the default as a whole.
 */
const filterOf = (part: Partial<SearchFilter>): SearchFilter => ({ ...emptyFilter(), ...part });

describe('the filter', () => {
  // Each row holds the filter, the student's own level and the first level expected. A chosen
  // level that fits the subject and exam system stays, as P2 does for math. Otherwise the
  // student's own level steps in if it fits: F4 under IB gives way to I7. If neither fits, as with
  // I7 for math outside IB, no level is set.
  it.each<[Partial<SearchFilter>, string | undefined, string | undefined]>([
    [{ subject: ['math'] }, 'F4', 'F4'],
    [{ subject: ['math'], level: ['P2'] }, 'F4', 'P2'],
    [{ subject: ['math'] }, 'I7', undefined],
    [{ subject: ['math'], examType: 'IB', level: ['I12'] }, 'F4', 'I12'],
    [{ subject: ['math'], examType: 'IB', level: ['F4'] }, 'I7', 'I7'],
    [{ subject: ['instrument'], level: ['L3'] }, 'F4', 'L3'],
    [{ subject: ['language'], level: [] }, 'F4', undefined],
    [{ level: ['L3'] }, 'F4', 'F4'],
    [{ level: ['I12'] }, 'F4', 'F4'],
    [{ level: ['I12'] }, 'I7', 'I7'],
    [{ level: ['I12'] }, undefined, 'I12'],
    [{}, 'I12', undefined],
    [{ subject: ['ielts'], level: ['ielts'] }, 'F4', 'F4'],
  ])('%j, for a student of %s, searches the level %s', (part, own, level) =>
    expect(withFittingLevel(filterOf(part), own).level?.[0]).toBe(level),
  );

  // Areas and districts are removed in pairs, so taking away 'mong_kok' takes its district too and
  // leaves 'sha_tin' with its own.
  it('loses the exam system with its last subject, and a district with its last area', () => {
    const [subject, area] = chipsOf(
      filterOf({
        subject: ['math'],
        examType: 'IB',
        location: ['mong_kok', 'sha_tin'],
        district: ['油尖旺', '沙田'],
      }),
    );
    expect(subject?.without).toMatchObject({ subject: [], examType: null, otherValue: null });
    expect(area?.without).toMatchObject({ location: ['sha_tin'], district: ['沙田'] });
  });
});

// Time slots come before the keywords, whose outer spaces are trimmed for the chip. Removing
// Monday's only slot leaves an empty list under 1 and does not touch Wednesday.
it('has a chip for all that narrows the search', () => {
  const chips = chipsOf(filterOf({ timeSlot: { 1: [[1000, 1130]], 3: [[1900, 2200]] }, keywords: ' 港大 ' }));
  expect(chips.map(({ text }) => text)).toEqual(['周一 1000-1130', '周三 1900-2200', '「港大」']);
  const [monday, , words] = chips;
  expect(monday?.without.timeSlot).toMatchObject({ 1: [], 3: [[1900, 2200]] });
  expect(words?.without.keywords).toBe('');
});

// Level K is asked for in an ordinary search but left out for type 1, the premium one. For 'ielts'
// no level is asked for at all.
it.each([
  ['math', 'P5', 0, ['P5']],
  ['ielts', 'P5', 0, undefined],
  ['math', 'K', 0, ['K']],
  ['math', 'K', 1, undefined],
])('a search for %s at the level %s, of the type %d, asks for %j', (subject, level, tutorType, asked) =>
  expect(searchRequest(filterOf({ subject: [subject], level: [level] }), { tutorType }).studentLevel).toEqual(
    asked,
  ),
);

describe('contacting a tutor', () => {
  const PriceSetting = { P3: { individual: 200, group: 150 } };
  const tutor = { expected_salary: 180, PriceSetting, Language_Tutor_Info: { salary: 210 } };
  // The three numbers are the price shown, the offer for one student and the offer for a group. P3
  // has its own setting, so it gives 200, 200 and 150. P5 has none and shows the expected salary
  // of 180. For a language the offer is the 210 from the language record.
  it.each<[TutorInfoParams, string, number, number, number]>([
    [{}, 'P3', 200, 200, 150],
    [{ subject: ['english_overall'] }, 'P3', 200, 200, 150],
    [{}, 'P5', 180, 150, 150],
    [{ musicMode: true }, 'L3', 150, 90, 90],
    [{ languageMode: true }, 'advanced', 300, 210, 210],
  ])('opened with %j, for %s shows $%d and offers $%d, or $%d in a group', (params, level, ...prices) =>
    expect([
      shownPrice(tutor, params, level),
      offeredPrice(tutor, params, level, false),
      offeredPrice(tutor, params, level, true),
    ]).toEqual(prices),
  );

  // The level's own setting does not help here: without an expected salary, even P3 is shown as
  // -1.
  it('calls the price negotiable when the tutor expects none', () =>
    expect([shownPrice({ PriceSetting }, {}, 'P3'), offeredPrice({}, {}, 'P3', false)]).toEqual([
      -1,
      undefined,
    ]));

  // The subject is carried over only when the level belongs to the exam system of the search: F4
  // without one, I7 with IB.
  it.each([
    [null, 'F4', ['math']],
    [null, 'I7', ''],
    ['IB', 'I7', ['math']],
    ['IB', 'F4', ''],
  ])('from a search in %s at the level %s carries %j', (examType, level, subject) =>
    expect(carriedSubject({ subject: ['math'], examType }, level)).toEqual(subject),
  );
});

describe('a profile', () => {
  // `TotalMatched` stays at the stored 2 although the opener says 9, while the unsaved major
  // replaces the stored one.
  it('shows unsaved values over stored ones, but no empty one and no counter', () =>
    expect(
      withOpenersFields(
        { Major: '物理', IELTS: '7', TotalMatched: 2 },
        { Major: '化學', IELTS: '', TotalMatched: 9 },
      ),
    ).toMatchObject({ Major: '化學', IELTS: '7', TotalMatched: 2 }));

  // The pattern leaves the length of the mask open but allows at most three digits of the number
  // to remain at its end.
  it("prefers the application's text, and hides contact details in it", () =>
    expect(
      profileText(
        'intro',
        { selfIntros: [{ intro: '舊' }] },
        { reply: { selfIntro: { intro: '打 91234567' } } },
      ),
    ).toMatch(/^打 \*+\d{0,3}$/));

  // Lines are balanced, not subjects, so one subject can stand alone on the left with two on the
  // right.
  it('deals subjects to columns by their lines, the languages first', () => {
    const rows = publicResults(exampleProfile()).filter(({ exam }) => exam === 'HKDSE');
    expect(inTwoColumns(subjectRows(rows)).map((column) => column.map(({ subject }) => subject))).toEqual([
      ['chinese_overall'],
      ['english_overall', 'combined_sci_biochem'],
    ]);
  });

  // The 0.5 fills no bar but still counts in the divisor of 3, so the bars add up to two thirds.
  it('counts a comment below one star in the total only', () =>
    expect(
      [5, 4, 1].map((stars) => shareOfStars([{ Rank: 5 }, { Rank: 4.5 }, { Rank: 0.5 }], stars)),
    ).toEqual([1 / 3, 1 / 3, 0]));

  // The two wordings change at different points. 28,800,000 ms is exactly 480 minutes and already
  // slow, yet still within 8 hours; one millisecond less is normal. One millisecond past 48 hours
  // is over two days.
  it.each([
    [1_800_000, '快速 30分鐘內'],
    [7_200_001, '快速 4小時內'],
    [28_799_999, '一般 8小時內'],
    [28_800_000, '較慢 8小時內'],
    [172_800_001, '較慢 超過兩日'],
  ])('calls an answer after %d ms %s', (time, words) =>
    expect(`${getResponse(time)} ${getResponseTime(time)}`).toBe(words),
  );
});
