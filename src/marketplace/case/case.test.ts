/*
 * Pins down what is shown and decided about a case: its fee texts, its rows in full, the
 * platform's fee, whether a refusal counts, and the news of its chatroom. Most checks pass a small
 * partial record to a pure function and compare the text or value, so each record holds just the
 * fields that matter. The exception is the user type, which is set on `AppStatusManager` and
 * outlives its test.
 */
import { describe, expect, it } from 'vitest';
import type { UnreadMsgEntry } from '@/net/records';
import { AppStatusManager } from '@/session/AppStatusManager';
import { type SomeCase, withChosenFee } from './caseRules';
import { feeLabel, feeText, feeUnitText, lengthText, priceUnitText } from './caseTexts';
import { newsOf, previewText, withRoomRead } from './chat/lastMessage';
import { isShowOldPriceModeTag, levelAndDistrictText, paperLanguage } from './detail/caseHeading';
import {
  type CaseRowId,
  CHATROOM_ORDER,
  caseRows,
  DEFAULT_ORDER,
  type RowOrder,
  rowText,
  shownLines,
} from './detail/caseRows';
import { getTutorComment } from './detail/tutorComment';
import { getCasePrice, getChargeLevel } from './fee/caseCharge';
import { type RefusedCase, type RefusingTutor, refusalCounts } from './refusalQuota';

// A range counts only with the flexible mode, so the first row reads 180. A `SalaryBase` of 0 is
// taken as one hour, and an empty range gives dashes.
it.each<[SomeCase, string]>([
  [{ Price: 180, PriceRange: [150, 200], SalaryBase: '1' }, '$180/小時'],
  [{ ChargeMode: 'flexible', Price: 180, PriceRange: [150, 200], SalaryBase: 0 }, '$150-$200/小時'],
  [{ ChargeMode: 'flexible', PriceRange: [], SalaryBase: '0.75' }, '$---/45分鐘'],
  [{ Price: 120, TutorialMode2: 1 }, '$120/每人每小時'],
  [{ Price: 120, TutorialMode2: 1, SalaryBase: 0.75 }, '$120/每人每45分鐘'],
])('the fee of %j reads %s', (record, text) => {
  expect(feeText(record) + feeUnitText(record)).toBe(text);
});

// The range stays while the price equals its lower end, 160, and the status is below 3. A price of
// 200 is a fee chosen since, and a continued case counts as agreed even at status 0.
it.each([
  [{ Status: 0 }, '$160-$230'],
  [{ Status: 0, Price: 200 }, '$200'],
  [{ Status: 2 }, '$160-$230'],
  [{ Status: 3 }, '$160'],
  [{ Status: 0, isContinuedCase: true }, '$160'],
  [{ Status: 102 }, '$160'],
])('the flexible fee of the chatroom %o reads %s', (room, text) => {
  const posted = { ChargeMode: 'flexible' as const, Price: 160, PriceRange: [160, 230] };
  expect(feeText(withChosenFee({ ...posted, ...room }))).toBe(text);
});

// `HourPerLesson` counts units of `SalaryBase` hours: 2 units of 0.75 make 1.5 hours.
it.each<[SomeCase, string]>([
  [{ HourPerLesson: 1.5, SalaryBase: 1 }, '每小時學費 1.5小時'],
  [{ HourPerLesson: 2, SalaryBase: '0.75' }, '每45分鐘學費 1.5小時'],
  [{ HourPerLesson: 1.5, CaseType: 4 }, '每堂學費 1.5小時'],
  [{ HourPerLesson: 1, SalaryBase: 0.75, TutorialMode2: 1 }, '每人每45分鐘學費 0.75小時'],
])('the price and the lessons of %j are told as %s', (record, text) => {
  expect(`${feeLabel(record)} ${lengthText(record)}`).toBe(text);
});

describe('a case in full', () => {
  // A place of 0 is a real value and must not be read as missing. Month 2 is March, and 17:00 UTC
  // on the 5th is 01:00 on the 6th at UTC+8.
  it.each<[CaseRowId, SomeCase, string]>([
    ['lessonLength', { HourPerLesson: 2, SalaryBase: '0.75' }, '1.5小時'],
    ['lessonLength', { HourPerLesson: 2 }, '2小時'],
    ['lessonsPerWeek', { NumberLeson: 2, CaseType: 1 }, '--'],
    ['place', { TutorialMode1: 0 }, '上門補習'],
    ['mode', {}, '--'],
    ['firstLesson', { FirstLessonTime: Date.UTC(2027, 2, 5, 17) }, '2027-03-06 01:00'],
  ])('shows %s of %j as %s', (id, record, text) => {
    expect(rowText(record, id)).toBe(text);
  });

  // The address has 2306-2308, eight digits that a search for phone numbers could take for one.
  it('hides a phone number in the requirement, and nothing of an address', () => {
    expect(rowText({ Requirement: '請致電 91234567' }, 'requirement')).not.toContain('91234567');
    const DetailAddress = '新都城5期 2306-2308室';
    expect(rowText({ DetailAddress }, 'detailAddress')).toBe(DetailAddress);
  });

  it('leaves out only the lines of a single row that the case says nothing of', () => {
    // Skips the first three lines of the order, so that only the later ones are compared.
    const single = (record: SomeCase) => shownLines(record, CHATROOM_ORDER).slice(3).flat();
    expect(single({ Time: {}, LessonSchedule: [], Requirement: null })).toEqual([]);
    // One entry in the schedule is enough for the lesson time, even with an empty `Time`. An empty
    // requirement keeps its line, whereas null above drops it.
    expect(single({ Time: {}, LessonSchedule: [[1]], Requirement: '' })).toEqual([
      'lessonTime',
      'requirement',
    ]);
  });

  it('has a place for every row, but for what only the list of own cases or the chatroom tells', () => {
    // A row added to `caseRows` fails here until it is placed in both orders or named as an
    // exception below.
    const withoutPlace = (order: RowOrder) =>
      Object.keys(caseRows).filter((id) => !order.flat().some((placed) => placed === id));
    expect(withoutPlace(DEFAULT_ORDER)).toEqual(['tutorSex', 'firstLesson']);
    expect(withoutPlace(CHATROOM_ORDER)).toEqual(['tutorSex']);
  });

  it('names the district of the first area, and none for lessons online', () => {
    expect(levelAndDistrictText({ Level: 'F3', Address: ['central', 'mong_kok'] })).toBe('中三 | 中西區');
    expect(levelAndDistrictText({ Level: 'F3', Address: '' })).toBe('中三');
    // This level has no text of its own here, so the separator goes as well.
    expect(levelAndDistrictText({ Level: 'ielts', Address: ['central'] })).toBe('中西區');
  });

  it('prices a quick match by the lesson', () => {
    // The case type outranks `SalaryBase`, which alone would give 45 minutes.
    expect(priceUnitText({ CaseType: 4, SalaryBase: '0.75' })).toBe('堂');
  });

  it("names a paper's language only where there is a choice", () => {
    // `Lang` is either one code for the whole case or a code for each subject; both forms must
    // read alike.
    expect(paperLanguage({ Lang: { math: 'en' } }, 'math')).toBe(paperLanguage({ Lang: 'en' }, 'math'));
    expect(paperLanguage({ Lang: 'en' }, 'math')).toContain('英');
    expect(paperLanguage({ Lang: { math: 'en' } }, 'physics')).toBeUndefined();
    expect(paperLanguage({ Lang: 'en' }, 'chinese_history')).toBeUndefined();
    expect(paperLanguage({ Lang: 'en', ExamType: 'IB' }, 'math')).toBeUndefined();
  });

  it('tells only tutors of an old price', () => {
    const cases: SomeCase[] = [
      { isFixedPrice: false },
      { CreateTime: 1 },
      { isFixedPrice: true, CreateTime: 1 },
      {},
    ];
    AppStatusManager.setUserType('TUTOR');
    // An explicit `isFixedPrice` decides, even against an early `CreateTime`. With neither field
    // known there is no tag.
    expect(cases.map(isShowOldPriceModeTag)).toEqual([true, true, false, false]);
    AppStatusManager.setUserType('STUDENT');
    expect(cases.some(isShowOldPriceModeTag)).toBe(false);
  });

  // Of several entries by the same tutor the last one wins. The list may also hold bare numbers,
  // which are passed over.
  it("gives a tutor the own comment, and never another's", () => {
    const entry = (TID: number, request?: string) => ({ TID, Type: 1, Reply: { request } });
    expect(getTutorComment([entry(7, '舊'), entry(7, '新'), entry(8, '別人')], 7)).toBe('新');
    expect(getTutorComment([entry(8, '別人'), 7], 7)).toBe('');
  });
});

describe("the platform's fee", () => {
  // The row is not always the level itself: ADULT is charged as U, and without a subject there is
  // no row at all.
  it.each<[SomeCase, string | undefined]>([
    [{ Level: 'F3', Subject: ['math'] }, 'F3'],
    [{ Level: 'ADULT', Subject: ['math'] }, 'U'],
    [{ Level: 'P1', Subject: ['other'], TutorialMode2: 1 }, 'other'],
    [{ Level: 'F6', Subject: ['other'] }, 'F6'],
    [{ Level: 'F3' }, undefined],
  ])('of %j stands in the row %s', (record, level) => {
    expect(getChargeLevel(record)).toBe(level);
  });

  it('is not named for a case from before the fixed fees, nor for a premium tutor', () => {
    const record = { Level: 'P3', Subject: ['math'] };
    // Created now, so only the case type can be the reason for having no price.
    expect(getCasePrice({ ...record, CreateTime: Date.now(), CaseType: 3 })).toBeUndefined();
    // The limit itself still belongs to the old fees; one millisecond later the table applies.
    expect(getCasePrice({ ...record, CreateTime: 1_568_736_001_001 })).toBe(190);
    expect(getCasePrice({ ...record, CreateTime: 1_568_736_001_000 })).toBeUndefined();
  });
});

// Times must lie wholly inside a free slot of the same day: 1600 to 1800 fits into 1500 to 1800,
// as a shared end is allowed, but 1830 is too late.
it.each<[string, RefusedCase, RefusingTutor, boolean]>([
  ['own application', { isTutorApply: true }, {}, true],
  ['no refusals left', { isTutorApply: true }, { CaseRejectQuote: 0 }, false],
  ['nothing known', {}, {}, false],
  ['preferred length', { HourPerLesson: 2 }, { HourPerLessonPrefer: 2 }, true],
  ['first area taught', { Address: ['a', 'b'] }, { Expected_teach_area: ['a'] }, true],
  ['second area taught', { Address: ['a', 'b'] }, { Expected_teach_area: ['b'] }, false],
  ['free then', { Time: { 1: [[1600, 1800]] } }, { AvailableTimeSlot: { 1: [[1500, 1800]] } }, true],
  ['free in part', { Time: { 1: [[1600, 1830]] } }, { AvailableTimeSlot: { 1: [[1500, 1800]] } }, false],
  [
    'free on another day',
    { Time: { 2: [[1600, 1700]] } },
    { AvailableTimeSlot: { 1: [[1500, 1800]] } },
    false,
  ],
])('whether a refusal counts: %s', (_, refused, tutor, counts) => {
  // Each tutor has 2 refusals left unless the row says otherwise, since its fields are spread
  // last.
  expect(refusalCounts(refused, { CaseRejectQuote: 2, ...tutor })).toBe(counts);
});

describe("a chatroom's row", () => {
  const room = { ID: 5, SID: 1, TID: 7 };
  // The first entry shares the case's ID but has another tutor. The second has its ID as text and
  // must still match.
  const unreadList: UnreadMsgEntry[] = [
    { ...room, TID: 8, numOfUnreadMsg: 4, totalUnreadMsg: 7, lastMsg: [{ Message: '別人的' }] },
    { ...room, ID: '5', numOfUnreadMsg: 2, lastMsg: [{ Message: '你好' }] },
    { ...room, numOfUnreadMsg: 1 },
  ];

  it("has the messages of its own entries, not those of the case's other tutor", () => {
    // Counts of matching entries are added, 2 + 1, and the message comes from the one that has
    // any.
    expect(newsOf(room, unreadList)).toEqual({ count: 3, last: { Message: '你好' } });
    expect(newsOf({ ...room, ID: 6 }, unreadList)).toBeUndefined();
  });

  it('leaves the others unread when it is read', () => {
    const read = withRoomRead(room, unreadList);
    expect(read.map((entry) => entry.numOfUnreadMsg)).toEqual([4, 0, 0]);
    // The total of 7 falls by the 3 messages just read, though it stands in the other tutor's
    // entry.
    expect(read[0]?.totalUnreadMsg).toBe(4);
  });

  it('shows a phone number only while the two are matched', () => {
    const shows = (Status: number) =>
      previewText({ Message: '打91234567' }, { Status }, 7).includes('91234567');
    expect([0, 3, 99, 102].map(shows)).toEqual([false, false, true, false]);
  });

  it('shows a hidden message to its writer alone', () => {
    const last = { Message: 'abc', SenderID: 1, isHideMsg: true };
    // Status 99 is the matched one, so only `isHideMsg` can mask the text; reader 1 is its sender.
    expect([7, 1].map((reader) => previewText(last, { Status: 99 }, reader))).toEqual(['***', 'abc']);
  });
});
