/*
 * Checks the form's rules without drawing anything: forms are built with startForm, changed by the
 * with functions, and then compared by fee, level, refusal or draft. Most tests are tables in
 * which a row gives the answers and the expected outcome. The fees also depend on the price
 * tables, so a change there can alter the numbers expected here. The last table covers the
 * initials and colours of names.
 */
import { expect, it } from 'vitest';
import type { NewCaseParams } from '@/managers/routeParams/createcase';
import { getMinimumPriceValue } from '../price/priceRules';
import {
  draftOf,
  type Form,
  priceFacts,
  refusalOf,
  startForm,
  withLanguage,
  withLevel,
  withMode,
  withRequests,
  withSubjects,
  withUnit,
} from './formState';
import { colorOfName, initialsOf } from './initials';

/**
 * A new form with no route parameters, on which the given answers are laid. They are taken as they
 * are, so no fee or level is worked out from them.
 */
const formOf = (answers: Partial<Form>): Form => ({ ...startForm({}, ''), ...answers });

// The fee is the larger of the price named by the page before and the slider's minimum. In the
// fourth row 200 was named, but the tutor's own price for P4 is 260, so both start at 260.
it.each<[NewCaseParams, number, number]>([
  [{ studentLevel: 'P4' }, 160, 120],
  [{ studentLevel: 'P4', defaultPrice: 250 }, 250, 250],
  [{ studentLevel: 'P4', defaultPrice: 250, PriceSetting: { F1: { individual: 150, group: 0 } } }, 250, 150],
  [
    { studentLevel: 'P4', defaultPrice: 200, PriceSetting: { P4: { individual: 260, group: 200 } } },
    260,
    260,
  ],
  [{ studentLevel: 'P4', PriceSetting: { F1: { individual: 150 } } }, 160, 120],
  [{ studentLevel: 'F2', subject: 'english_overall', defaultPrice: 100 }, 240, 240],
  [{ studentLevel: 'U', subject: 'english_overall' }, 60, 60],
])('opened with %j, the fee starts at %i and the slider at %i', (params, fee, minimum) => {
  const form = startForm(params, '');
  expect([form.fee, getMinimumPriceValue(priceFacts(form))]).toEqual([fee, minimum]);
});

it('whatever is chosen, an invited tutor is offered no less than the own price for it', () => {
  // F2 has no group price and K has no entry at all, so the calls below also meet gaps in the
  // tutor's prices.
  const PriceSetting = { P5: { individual: 290, group: 200 }, F2: { individual: 320 } };
  const form = startForm({ studentLevel: 'P5', defaultPrice: 290, PriceSetting }, '');
  const english = withSubjects(form, ['english_overall'], '', '');
  // In order: 290 for P5 alone, 200 for a P5 group, still 200 when the level is chosen again, 320
  // for F2 alone, and 120 for K, where the tutor has set nothing.
  expect([
    withSubjects(form, ['math'], '', '').fee,
    withMode(form, 1).fee,
    withLevel(withMode(form, 1), 'P5').fee,
    withMode(withLevel(english, 'F2'), 0).fee,
    withLevel(form, 'K').fee,
  ]).toEqual([290, 200, 200, 320, 120]);
});

it('a flexible fee is posted at its lower end', () => {
  // The fixed fee of 190 is there to show that it isn't the one posted.
  const flexible = formOf({ chargeMode: 'flexible', fee: 190, fees: [340, 460] });
  expect(draftOf(flexible, {})).toMatchObject({ Price: 340, PriceRange: [340, 460] });
});

it('English at a level without a row of its own costs what other subjects do', () => {
  expect(withLevel(formOf({ subjects: ['english_overall'] }), 'U')).toMatchObject({
    fee: 220,
    fees: [220, 320],
  });
});

it.each([
  [
    [100, 110],
    [180, 190],
  ],
  [
    [100, 200],
    [180, 200],
  ],
  [
    [190, 200],
    [190, 200],
  ],
] as const)('a full-time tutor raises the range %j to %j', (fees, raised) => {
  // The minimum of 180 is 60 above the 120 that the first table expects for P4. An upper end of
  // 110 lies below it, so both ends move; one of 200 lies above it and stays.
  expect(withRequests(formOf({ years: 'P4', fee: 150, fees }), '全職導師 +$60/h, ')).toMatchObject({
    fee: 180,
    fees: raised,
  });
});

it.each<[Partial<Form>, string, string, string]>([
  [{ subjects: ['math'], years: 'F5' }, 'physics', '', 'F5'],
  [{ subjects: ['math'], years: 'F5' }, 'math', 'IB', ''],
  [{ subjects: ['math'], years: 'I9', examType: 'IB' }, 'math', 'IGCSE', 'I9'],
  [{ subjects: ['math'], years: 'F5' }, 'instrument', '', ''],
  [{ subjects: ['instrument'], years: 'L3' }, 'instrument', '', 'L3'],
  [{ subjects: ['math'], years: 'F5' }, 'ielts', '', 'ielts'],
  [{ subjects: ['ielts'], years: 'ielts' }, 'math', '', ''],
])('from %j to %s %s the level becomes "%s"', (held, subject, examType, years) => {
  // A level survives only within its kind. F5 is lost on the way to IB or to an instrument, while
  // I9 stays between two international exams.
  expect(withSubjects(formOf(held), [subject], '', examType).years).toBe(years);
});

it('the unit of 45 minutes changes the length of a lesson, and no fee', () => {
  const piano = startForm({ subject: 'instrument', otherValue: 'piano', studentLevel: 'L3' }, '');
  // Compares the whole form, so a fee or range that changed along with the unit would fail the
  // test.
  expect(withUnit(piano, '0.75')).toEqual({ ...piano, salaryBase: '0.75', hourLesson: 1 });
});

it('a subject that follows music is priced by the hour again', () => {
  const piano = formOf({ subjects: ['instrument'], salaryBase: '0.75', hourLesson: 1 });
  expect(withSubjects(piano, ['math'], '', '')).toMatchObject({ salaryBase: 1, hourLesson: 1.5 });
});

it('the language of one subject changes, and the other keeps its own', () => {
  // The form starts with one language for all its subjects; the change has to turn that into one
  // entry for each subject.
  const { lang } = withLanguage(formOf({ subjects: ['math', 'physics'] }), 'math', 'en');
  expect(lang).toEqual({ math: 'en', physics: 'chi' });
});

/**
 * A form that is accepted as it stands. Each row below replaces some answers, so the refusal comes
 * from those alone.
 */
const complete: Partial<Form> = {
  subjects: ['math'],
  years: 'F1',
  address: ['central'],
  time: { 1: [[900, 1000]] },
};

it.each<[Partial<Form>, string | undefined]>([
  [{ years: '', address: [] }, 'pleasewriteGrade'],
  [{ address: [] }, 'pleasewritelocation'],
  [{ address: [], mode1: 3 }, undefined],
  [{ mode1: 0 }, 'pleasewriteaddress'],
  [{ time: {} }, 'pleasewritetime'],
  [{ timeMode: 1 }, 'fillall'],
  [{ timeMode: 1, time: {}, lessonSchedule: [[1]] }, undefined],
  [{ years: 'U' }, 'fillsub'],
])('a form with %j is refused with %s', (answers, refusal) => {
  // Compares just the last part of the translation key. For an accepted form the whole chain gives
  // undefined.
  expect(
    refusalOf(formOf({ ...complete, ...answers }))
      ?.split('.')
      .at(-1),
  ).toBe(refusal);
});

// A sex counts only if it is asked for. Refusing one gives "Both" and not the other sex, while a
// "not" about something else, such as being late, leaves the wish for a female tutor in force.
it.each([
  ['嚴格, 女導師, ', 'F'],
  ['男導師，有耐性', 'M'],
  ['想搵女導師', 'F'],
  ['女導師優先', 'F'],
  ['唔該要女導師', 'F'],
  ['男導師或女導師', 'F'],
  ['女導師, 不要男導師', 'F'],
  ['不要男導師', 'Both'],
  ['唔要 男導師', 'Both'],
  ['男導師勿擾, ', 'Both'],
  ['希望男導師請勿打擾', 'Both'],
  ['要女導師不要太嚴', 'F'],
  ['不要太嚴的女導師', 'F'],
  ['不想要男導師想要女導師', 'F'],
  ['希望唔係男導師', 'Both'],
  ['不想有男導師', 'Both'],
  ['拒絕男導師', 'Both'],
  ['男導師除外', 'Both'],
  ['男導師不考慮', 'Both'],
  ['男導師請勿申請', 'Both'],
  ['唔好幫我搵男導師', 'Both'],
  ['唔係一定要男導師', 'Both'],
  ['不希望導師是男導師', 'Both'],
  ['男導師除外女導師優先', 'Both'],
  ['女導師優先不考慮男導師', 'F'],
  ['小朋友唔識數學要女導師', 'F'],
  ['要女導師不要遲到', 'F'],
  ['非常想要女導師', 'F'],
  ['可唔可以搵女導師', 'F'],
  ['唔該搵個男導師', 'M'],
  ['不要女導師要男導師', 'M'],
  ['男導師除外要女導師', 'Both'],
  ['女導師除外要男導師', 'Both'],
  ['男導師或女導師都無所謂', 'Both'],
  ['最好冇男導師', 'Both'],
  ['性別要求女導師', 'F'],
  ['唔使一定要男導師', 'Both'],
  ['沒有一定要女導師', 'Both'],
  ['唔係話優先女導師', 'Both'],
  ['不會優先考慮男導師', 'Both'],
  ['未必需要女導師', 'Both'],
  ['囡囡好驚男導師', 'Both'],
  ['No 男導師', 'Both'],
  ['男女導師均可', 'Both'],
  ['男導師優先，女導師都可以', 'M'],
  ['之前女導師太惡想搵男導師', 'M'],
  ['囡囡怕羞希望搵女導師', 'F'],
  ['阿仔唔乖一定要女導師', 'F'],
  ['不遲到優先女導師', 'F'],
  ['希望導師有耐性 女導師優先', 'F'],
])('the request "%s" asks for a tutor of sex %s', (other, sex) => {
  // The sex is read from the free text on the way to the draft; the form has no field for it.
  expect(draftOf(formOf({ other }), {}).TutorSex).toBe(sex);
});

it.each([
  ['Ab Cd', 'AC', '#1abc9c'],
  ['導師', '導', '#8e44ad'],
  [' amy', 'A', '#3498db'],
  ['a b c', 'AB', '#2ecc71'],
])('the name "%s" shows %s on %s', (name, initials, color) => {
  // Two initials at most, from the first two words: "a b c" gives AB. A space in front is skipped,
  // and small letters become capitals.
  expect([initialsOf(name), colorOfName(name)]).toEqual([initials, color]);
});
