/*
 * Checks the rules of a chat room in tables of small cases: what is masked, warned of or blocked
 * in a text, what a room counts down to, when a phone number shows, and what the user reads or may
 * choose when leaving. Records and matches come from the samples, so a row names just the fields
 * that differ from an untouched case. Rules that depend on the time get `NOW` or a literal as an
 * argument, which keeps the results independent of the clock.
 */
import { describe, expect, it } from 'vitest';
import type { MatchCaseRecord } from '@/net/records';
import { HOUR } from '@/tools/durations';
import { isPhoneRevealed, isRenewedFirst } from './caseTypeRules';
import { closedText, withInComplainTime } from './closedRoom';
import { isAbleToConfirmCase } from './confirmStep';
import { blocksAccount, forbiddenIn, liveText, warningFor } from './contactGuard';
import { systemItem } from './items';
import { lessonRows, lessonsBefore } from './lessonRows';
import { getMoreOption } from './moreMenu';
import { sampleMatch, sampleRecord, TUTOR } from './samples';
import { closingTime, statusRowOf } from './statusRow';
import { boxStamp } from './times';

type Fields = Partial<MatchCaseRecord>;

/**
 * Reads a month, day and time, with or without seconds, as Hong Kong time, whatever zone the tests
 * run in.
 */
const at = (time: string) => Date.parse(`2027-${time}+08:00`);
const NOW = at('03-05T15:00');

describe('the contact guard', () => {
  // The same word is tried on both sides of its condition: the first word is refused from a tutor
  // but not from a student, the second from a tutor in type 1 but not in type 5.
  it.each([
    ['docs.google.com/x', 5, false, 'sendMsgFailedReason3'],
    ['佣金', 5, true, 'sendMsgFailedReason1'],
    ['佣金', 5, false, undefined],
    ['分成', 5, true, undefined],
    ['分成', 1, true, 'sendMsgFailedReason2'],
  ] as const)('judges %s in a case of type %i, from a tutor: %s', (text, CaseType, isTutor, reason) => {
    expect(forbiddenIn(text, sampleMatch({ CaseType }), isTutor)).toBe(reason);
  });

  // The first text holds an email address and a phone number, and the warning about the address
  // wins. Digits split by a comma still count as a number, while a price and an hour pass.
  it.each([
    ['a@b 91234567', 'StudentEmailWarning'],
    ['in 2327', 'StudentChineseCharPhoneNumberWarning'],
    ['room 212, 345', 'StudentPhoneWarning'],
    ['$300 at 3pm', undefined],
  ])('follows %s with %s, until the match', (text, warning) => {
    expect(warningFor(text, sampleMatch(), false)).toBe(warning);
    // The flag has to follow the spread, since `sampleMatch()` sets it to false.
    expect(warningFor(text, { ...sampleMatch(), afterFirstLesson: true }, false)).toBeUndefined();
  });

  it('blocks only a tutor, and only before the match', () => {
    const blocks = (Status: number, isTutor: boolean) =>
      blocksAccount('call 91234567', sampleMatch({ Status }), isTutor);
    // Text and case stay the same, so only the side or the status can turn the block off.
    expect([blocks(0, true), blocks(0, false), blocks(99, true)]).toEqual([true, false, false]);
  });

  it('masks a live text fully before the match, and whole phone numbers until the first lesson', () => {
    const Message = '91234567 九一二三，23樓2305室，6112 1113，戶口161112222';
    // `LastUpdate` is what the first lesson is compared with: a lesson at 9 leaves the phone
    // numbers masked, one at 8 came before the message and lets the whole text through.
    const message = { SenderID: TUTOR, Message, LastUpdate: 9 };
    const matched = (FirstLessonTime: number) => sampleMatch({ Status: 99, FirstLessonTime });
    // Before the match even four digits are masked, as in the room number 2305, and so are Chinese
    // numerals. After it only the two numbers of eight digits are, also the one with a space in
    // it; the nine digits of the bank account then stay.
    expect([
      liveText(message, sampleMatch()),
      liveText(message, matched(9)),
      liveText(message, matched(8)),
    ]).toEqual([
      '*****567 ****，23樓***5室，**** ****，戶口********2',
      '*****567 九一二三，23樓2305室，******113，戶口161112222',
      Message,
    ]);
  });

  it('shows a place after an "@" once they are matched, but no address', () => {
    const Message = '星期六3點 @ 沙田第一城\n@沙田 ab@c.hk';
    const live = (Status: number) => liveText({ SenderID: TUTOR, Message }, sampleMatch({ Status }));
    // A mask keeps the length of the text: the second line has 11 characters, of which two stay
    // and nine become asterisks. Each line is judged on its own, so the address in the second
    // doesn't hide the place in the first.
    expect([live(99), live(0)]).toEqual([
      '星期六3點 @ 沙田第一城\n@沙*********',
      '星期***********\n@沙*********',
    ]);
  });

  it('knows the two of a renewed course from its earlier terms, until it closes', () => {
    const message = { SenderID: TUTOR, Message: '遲到，打畀我 91234567', LastUpdate: 9 };
    const renewed = (Status: number) => {
      const match = sampleMatch({ Status, CaseType: 1, isContinuedCase: true });
      const { caseDetail } = match;
      const live = liveText(message, match);
      return [live, blocksAccount(message.Message, match, true), isPhoneRevealed(caseDetail, NOW)];
    };
    // The earlier terms count at each of these stages, from a new negotiation to the match,
    // although the record has no `FirstLessonTime`.
    for (const status of [0, 2, 3, 99]) expect(renewed(status)).toEqual([message.Message, false, true]);
    // Closing takes all three back at once: the number is masked, sending it blocks the tutor, and
    // the phone is hidden.
    expect(renewed(102)).toEqual(['遲到，打畀我 *****567', true, false]);
  });
});

describe('times in a room', () => {
  // Days are counted in UTC. 07:00 on 6 March in Hong Kong is still 23:00 on the 5th there, so
  // that room closes together with the one opened on the 5th; two hours later it is the 6th, and
  // the room gets a day more. An extension of 0 equals none.
  it.each([
    ['03-05T15:00', undefined, '03-09T08:00:30'],
    ['03-06T07:00', 0, '03-09T08:00:30'],
    ['03-06T09:00', undefined, '03-10T08:00:30'],
    ['03-05T15:00', 2, '03-11T08:00:30'],
  ])('a room of %s extended by %s closes at %s', (opened, ExtendDay, closes) => {
    expect(closingTime(sampleRecord({ CreateTime: at(opened), ExtendDay }))).toBe(at(closes));
  });

  // The fee falls due 168 hours after the first lesson. With 48 of them gone, 120 are left and
  // 28.57 percent is rounded to 29. A lesson at `NOW` itself still counts as to come.
  it.each<[Fields, boolean, object | undefined]>([
    [{ Status: 3 }, false, undefined],
    [{ Status: 3, PaymentDeadline: 9 }, false, { kind: 'payment', deadline: 9 }],
    [{ Status: 3, PaymentDeadline: 9 }, true, undefined],
    [{ isContinuedCase: true }, false, undefined],
    [{ CaseType: 8 }, false, undefined],
    [
      { Status: 99, LessonDateTime: [{ Time: NOW }] },
      false,
      { kind: 'firstLesson', deadline: NOW, percent: 0 },
    ],
    [
      { Status: 99, LessonDateTime: [{ Time: NOW - 48 * HOUR }] },
      true,
      { kind: 'fee', deadline: NOW + 120 * HOUR, percent: 29 },
    ],
    [{ Status: 99, LessonDateTime: [{ Time: 1 }], ChargeStatus: 1 }, true, undefined],
    [{ Status: 99, CaseType: 1, LessonDateTime: [{ Time: NOW - HOUR }] }, true, undefined],
  ])('%o, for a tutor: %s, counts down to %o', (fields, isTutor, row) => {
    expect(statusRowOf(sampleRecord(fields), [], isTutor, NOW)).toEqual(row);
  });

  it('does not hurry a student whose receipt waits', () => {
    // The deadline in the box is still ahead, so only its status can be what removes the row.
    const box = systemItem('SecondConfirmLessonStudent', { status: 2, paymentDeadline: NOW + 1 });
    expect(statusRowOf(sampleRecord({ Status: 3 }), [box], false, NOW)).toBeUndefined();
  });

  // One millisecond short of an hour after the payment the number stays hidden; at the full hour
  // it shows. `isAddPhoneNumber` lifts that wait, but not the need for a match.
  it.each<[Fields, boolean]>([
    [{ StudentPaymentTime: NOW - HOUR + 1 }, false],
    [{ StudentPaymentTime: NOW - HOUR }, true],
    [{ isAddPhoneNumber: true }, true],
    [{ isAddPhoneNumber: true, Status: 3 }, false],
    [{ CaseType: 0 }, false],
    [{ CaseType: 0, FirstLessonTime: 1 }, true],
    [{ CaseType: 8, StudentPaymentTime: NOW, FirstLessonTime: NOW + HOUR }, false],
  ])('with %o the number is revealed: %s', (fields, isRevealed) => {
    // The row's fields come last, so that a row can replace the status 99.
    expect(isPhoneRevealed(sampleRecord({ Status: 99, ...fields }), NOW)).toBe(isRevealed);
  });

  it('takes complaints for three days', () => {
    // 71 and 73 hours lie on either side of the limit of 72.
    expect([71, 73].map((hours) => withInComplainTime({ RejectTimeTutor: NOW - hours * HOUR }, NOW))).toEqual(
      [true, false],
    );
    expect(withInComplainTime({}, NOW)).toBe(false);
  });

  it.each<[Fields, number, boolean]>([
    [{ CaseType: 1 }, 2, true],
    [{ CaseType: 1 }, 1, false],
    [{ CaseType: 1, Status: 0, isContinuedCase: true }, 2, false],
    [{ CaseType: 3 }, 2, false],
  ])('a room of %o is renewed before lesson %i is signed: %s', (fields, lesson, isFirst) => {
    // Two lessons, so that lesson 2 is the last of the term and lesson 1 is not.
    const record = sampleRecord({ Status: 99, LessonDateTime: [{ Time: 1 }, { Time: 2 }], ...fields });
    expect(isRenewedFirst(record, lesson)).toBe(isFirst);
  });

  it('stamps boxes in Hong Kong time', () => {
    // Hours run from 0 to 11 without a leading zero, so five past noon reads 0:05 in the
    // afternoon.
    expect(['09:07', '12:05'].map((time) => boxStamp(at(`03-05T${time}`)))).toEqual([
      '9:07 上午',
      '0:05 下午',
    ]);
  });

  it('heads each month of lessons once, across terms', () => {
    const lessons = (...days: string[]) => days.map((day) => ({ Time: at(`${day}T10:00`) }));
    const rows = lessonRows({
      LessonDateTimeRecord: [{ LessonDateTime: lessons('03-30', '04-06') }],
      LessonDateTime: lessons('04-13'),
    });
    // A month appears only on its first lesson: 13 April has none, although a new term starts
    // there. `endsTerm` marks the last lesson of the earlier term, not that of the current one.
    expect(rows.map(({ month, endsTerm }) => [month, endsTerm])).toEqual([
      ['2027-03', false],
      ['2027-04', true],
      [undefined, false],
    ]);
  });

  // On 14 April only the lesson of the 13th counts: the one of the 20th is still to come, and the
  // March term has its own scholarship. A day before all lessons gives an empty list.
  it.each([
    ['04-07', ['03-30', '04-06']],
    ['04-14', ['04-13']],
    ['03-01', []],
  ])('tells a scholarship of %s for the lessons of its own term', (day, days) => {
    const lessons = (...times: string[]) => times.map((time) => ({ Time: at(`${time}T10:00`) }));
    const record = {
      LessonDateTimeRecord: [{ LessonDateTime: lessons('03-30', '04-06') }],
      LessonDateTime: lessons('04-13', '04-20'),
    };
    expect(lessonsBefore(at(`${day}T12:00`), record)).toEqual(lessons(...days));
  });
});

// Type 8 lets the student confirm without any message, even when the tutor's side is locked; that
// lock stops only the tutor.
it.each<[Fields, boolean, boolean]>([
  [{}, false, false],
  [{ CaseType: 8 }, false, true],
  [{ CaseType: 8, isTutorSideLocked: true }, false, true],
  [{ CaseType: 8, isTutorSideLocked: true }, true, false],
])('in a room of %o without a word written, a tutor: %s, may confirm: %s', (fields, isTutor, isAble) => {
  expect(isAbleToConfirmCase(sampleRecord(fields), [], isTutor)).toBe(isAble);
});

describe('leaving', () => {
  // A single reason is quoted to the other side, but what stands beside it in the row for 142 must
  // not show. `RejectReason` can be a list or a plain string, and a placeholder for "not given"
  // must not be quoted.
  it.each<[number, Fields, boolean, string]>([
    [102, { RejectReason: ['補習時間夾不到'] }, true, '學生因「補習時間夾不到」取消補習'],
    [142, { RejectReason: ['補習時間夾不到', '私人的話'] }, true, '學生已取消補習'],
    [102, {}, false, '你已取消此個案'],
    [101, { RejectReason: ['其他'] }, false, '導師因個人理由取消補習'],
    [201, { RejectReason: '沒有提供' }, false, '導師未能接受是次補習'],
    [121, {}, true, '你已終止此補習'],
    [122, {}, true, '學生已終止此補習'],
  ])('status %i with %o, for a tutor: %s, reads "%s"', (status, fields, isTutor, text) => {
    expect(closedText(status, { RejectTimeStudent: 1, RejectTimeTutor: 1, ...fields }, isTutor)).toBe(text);
  });

  // Joining the ids checks their order as well. A tutor loses `cancelCase` when the course is a
  // renewed one or that side is locked. After the first lesson a student can still cancel in type
  // 1, but not in type 0.
  it.each<[Fields, boolean, string]>([
    [{}, true, 'casedetail extendTime cancelCase help'],
    [{ CaseType: 2, Status: 3 }, true, 'casedetail extendTime'],
    [{ CaseType: 8, Status: 3 }, true, 'casedetail help'],
    [{ CaseType: 1, isContinuedCase: true }, true, 'casedetail tutorrule extendTime help'],
    [{ CaseType: 1, isTutorSideLocked: true }, true, 'casedetail tutorrule extendTime help'],
    [{ CaseType: 0, Status: 99, FirstLessonTime: 1 }, false, 'casedetail reportTutor help'],
    [{ CaseType: 1, Status: 99, FirstLessonTime: 1 }, false, 'casedetail record cancelCase reportTutor help'],
    [{ CaseType: 4 }, false, 'casedetail cancelCase reportTutor help'],
  ])('the menu of %o, for a tutor: %s, is %s', (fields, isTutor, ids) => {
    expect(
      getMoreOption(sampleRecord(fields), isTutor, NOW)
        .map(({ id }) => id)
        .join(' '),
    ).toBe(ids);
  });
});
