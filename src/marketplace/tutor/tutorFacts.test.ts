/*
 * Checks what students read about a tutor: school, subjects, tags, price, introduction and
 * results, and the warnings for an introduction's text. Names and labels come from the real
 * preloaded data and translations, so the expected Chinese texts depend on both; only the settings
 * are replaced.
 */
import { expect, it, vi } from 'vitest';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import type { TutorRecord } from '@/net/records';
import { introWarning } from './introRules';
import { getTutorTag } from './tags';
import { getTutorPrice, mainIntro, publicResults, schoolLine, teachSubjectName } from './tutorFacts';

// Only the scholar's ID has a value here, so tutor 1965 alone can get that title.
vi.mock('@/config/settings', () => ({
  setting: (name: string) => (name === 'SCHOLAR_TUTOR_ID' ? '1965' : ''),
}));

// With "Other" the name typed by the tutor counts; if that is missing too, the schooling takes its
// place. A secondary student's major is left out.
it.each<[TutorRecord, string]>([
  [{ University: 'HKU', Major: '數學' }, '香港大學 數學'],
  [{ University: 'Other', University_Other: 'UCL' }, 'UCL'],
  [{ University: 'Other', Education_level: 'HS', Major: '數學' }, '中學生'],
  [{ University: null }, ''],
])('gives %j the school line "%s"', (tutor, line) => expect(schoolLine(tutor)).toBe(line));

it('names the subjects of older records, which no exam system may know', () =>
  expect(
    ['art', { id: 'math', examType: 'local' }, { id: 'other', examType: 'local' }].map(teachSubjectName),
  ).toEqual(['Art', '數學', '']));

/**
 * Taken from the data, so the test needs no school name of its own.
 */
const [famous] = PreLoadDataManager.getFamousSecondarySchool();

// In the second row the empty tag is dropped before the cut, so 甲 still gets the third place and 乙
// is the one left out. In the last row the title stands instead of the three years.
it.each<[TutorRecord, string[]]>([
  [{ RenewalRate: 80, Teach_exp: '<1' }, []],
  [
    { RenewalRate: 81, Secondary_school: famous, Tag: [{}, { string: '甲' }, { string: '乙' }] },
    ['精選導師', '名校', '甲'],
  ],
  [{ Career: '全職導師', Teach_exp: '3yr' }, ['全職導師', '3年經驗']],
  [{ ID: 1965, Teach_exp: '3yr' }, ['狀元']],
])('tags %j with %j', (tutor, tags) => expect(getTutorTag(tutor).map(({ text }) => text)).toEqual(tags));

// The surcharge is 30, so 280 becomes 310. The premium price starts from its own 250, which the
// mark-up makes 300, and then 330: the surcharge itself isn't marked up.
it('adds the English surcharge after the premium mark-up', () => {
  const tutor = {
    PriceSetting: { F4: { individual: 280 } },
    PremiumTutor: { PriceSetting: { F4: { individual: 250 } } },
  };
  const english = { level: ['F4'], subject: ['english_overall'] };
  expect([
    getTutorPrice(tutor, { level: 'F4', subject: [] }),
    getTutorPrice(tutor, english),
    getTutorPrice(tutor, { level: 'F4' }, true),
    getTutorPrice(tutor, english, true),
  ]).toEqual([280, 310, 300, 330]);
});

// The default entry has no experience, so that part comes from the first entry, though its
// introduction is used.
it('takes the default introduction where it has a text, else the first', () => {
  const intros = [
    { intro: 'first', experience: 'long' },
    { intro: 'default', experience: '', isDefault: true },
  ];
  expect([mainIntro(intros), mainIntro(intros, 'experience'), mainIntro()]).toEqual(['default', 'long', '']);
});

it('keeps hidden and ungraded results from students', () => {
  const math = {
    HKDSE: { Score: '5', Show: true },
    IB: { Score: '7', Show: false },
    IGCSE: { Score: null, Show: true },
  };
  expect(publicResults({ subject_group: { key: ['math'], math } }).map(({ exam }) => exam)).toEqual([
    'HKDSE',
  ]);
});

// The limit is 30 characters. Contact details are reported even in a text that is also too short,
// and ranges of years must not pass for a phone number.
it.each([
  ['好'.repeat(29), 'EditIntro.nolower30'],
  ['好'.repeat(30), undefined],
  ['電話 91234567', 'EditIntro.remind'],
  [`數學系 2020-2024\n2024-2026 碩士，${'好'.repeat(30)}`, undefined],
  [`${'好'.repeat(30)}@`, 'EditIntro.remind'],
])('warns of the introduction %s with %s', (text, warning) => expect(introWarning(text)).toBe(warning));
