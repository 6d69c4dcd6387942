/*
 * Runs the contact guards over texts they must find and texts they must let pass, then judges
 * blocking, warning and masking together on whole sentences. The everyday sentences and the
 * split-up numbers pull in opposite directions, so a pattern changed for one table can break the
 * other. The last cases add up number-only messages, pass missing texts and time the guards on
 * long, repetitive ones.
 */
import { describe, expect, it } from 'vitest';
import {
  countStringNumber,
  hideChineseNumber,
  hideEmail,
  hidePhoneNumber,
  isContainChineseNumber,
  isContainEmail,
  isContainFiveNumber,
  isContainGoogleDoc,
  isContainPhoneNumber,
  isContinueSendingNumber,
  withoutDaysAndFees,
} from './contactGuards';

/**
 * Honest, everyone and phonetics contain "one", and the list of number words stops at three, one
 * short of a find.
 */
const EVERYDAY = [
  '星期三 19:30 至 21:00',
  '$150/小時',
  '中五 5B 班，一對一',
  'one-to-one, two hours each, three times a week',
  'honest with everyone, strong in exponential functions and phonetics',
  'one, two, three or fourteen',
  '',
];

describe('detectors', () => {
  // Guards with an optional second parameter are wrapped, because `filter(guard)` would pass the
  // index there and so turn on `partial` or `strict` from the second text on.
  it.each<[string, (text: string) => boolean, found: string[], innocent: string[]]>([
    [
      'a whole phone number',
      (text) => isContainPhoneNumber(text),
      ['打23456789', '2345 6789', '2345-6789', '61234567', '(852) 2345 6789'],
      ['2022年9月', '$310/小時', '$1,200', '6123 4567'],
    ],
    [
      'a partial phone number',
      (text) => isContainPhoneNumber(text, true),
      ['23456789', '6123 4567', '2022', '310'],
      ['1999年'],
    ],
    [
      'five numerals',
      isContainFiveNumber,
      ['12345', '九八七六五', '玖捌柒陸伍'],
      ['1234 5678', '九八七六 五', '九8七6五', '一二三四五都得', '星期12345', '$12000', '12000蚊'],
    ],
    [
      'a written number',
      (text) => isContainChineseNumber(text),
      [
        '12345',
        '九八七六',
        '1\uFE0F\u20E32\uFE0F\u20E33\uFE0F\u20E3',
        'one two three four',
        'nine one. Two and three',
        'https://join.skype.com/abc',
      ],
      [
        '2022年9月',
        '1\uFE0F\u20E32\uFE0F\u20E3',
        'one\ntwo\nthree\nfour',
        'One Two Three Four',
        'onetwothreefour',
      ],
    ],
    [
      'a written number, strictly',
      (text) => isContainChineseNumber(text, true),
      ['2022', '9八7六', '1\uFE0F\u20E32\uFE0F\u20E3', 'one two three four', 'join.skype.com/abc'],
      ['$310', '123 456', 'one\ntwo\nthree\nfour'],
    ],
    ['a mail address', isContainEmail, ['a@b.hk', '@'], ['a at b.hk']],
    [
      'a Google link',
      isContainGoogleDoc,
      ['https://docs.google.com/d/1', 'meet.google.com/abc', 'see https://drive.google.com/drive/folders/1'],
      ['google', 'https://www.google.com/search?q=docs'],
    ],
  ])('find %s and let everyday texts pass', (_, guard, found, innocent) => {
    // Comparing lists instead of booleans makes a failure show the texts that were judged wrongly.
    expect(found.filter((text) => !guard(text))).toEqual([]);
    expect([...innocent, ...EVERYDAY].filter(guard)).toEqual([]);
  });
});

describe('masks', () => {
  // In 61234567 the whole pattern takes 612 and four more digits, so it masks four of the seven
  // and leaves the final 7 outside the match. The partial pattern reads 612 as area code and 3456
  // as exchange, matches all eight digits and masks five.
  it.each([
    ['打 2345 6789 或 5566-7788', false, '打 ******789 或 ******788'],
    ['61234567', false, '****4567'],
    ['61234567', true, '*****567'],
    ['6123 4567', true, '***3 ***7'],
    ['31日 310', true, '31日 **0'],
    ['$150/小時', true, '$150/小時'],
  ])('hidePhoneNumber of %s, partial %s', (text, partial, masked) => {
    expect(hidePhoneNumber(text, partial)).toBe(masked);
  });

  // A keycap emoji is three characters long, so two of them make six stars. Days after 星期 are
  // matched too, but put back unchanged.
  it.each([
    ['電話9八7六，謝謝', '電話****，謝謝'],
    ['1\uFE0F\u20E32\uFE0F\u20E3 ok', '****** ok'],
    ['星期一二三四五都得，電話61234567', '星期一二三四五都得，電話********'],
    ['my one two and three four five ok', `my ${'*'.repeat(27)} ok`],
    ['用 join.skype.com/abc 傾\n下一行', `用 ${'*'.repeat(20)}\n下一行`],
    ['$310，19:30', '$310，19:30'],
  ])('hideChineseNumber of %s', (text, masked) => {
    expect(hideChineseNumber(text)).toBe(masked);
  });

  it('hideEmail masks every line that holds an "@"', () => {
    // The "\r" survives because a dot doesn't match it, and the lone "@" because two characters of
    // each line are kept.
    expect(hideEmail('你好\nab@c.hk 或\n再見\nx@y.hk\r\n@')).toBe('你好\nab*******\n再見\nx@****\r\n@');
  });
});

/**
 * The phone mask goes first: numerals directly before stars and a digit then count as part of a
 * number, not as days.
 */
const masked = (text: string) => hideChineseNumber(hideEmail(hidePhoneNumber(text, true)));
const isBlocked = isContainFiveNumber;
/**
 * A warning needs far less than a block, which takes five numerals in a row after days and fees
 * are left out.
 */
const isWarned = (text: string) => isContainChineseNumber(text, true) || isContainPhoneNumber(text, true);

describe('sentences about lessons', () => {
  it.each([
    '其實我星期一二三四五都可以，睇你方便',
    '我教中一二三四五六，數學同物理都得',
    '逢星期一二三四都可以上門',
    '星期一、二、三、四、五都可以，一對一',
    '星期一二三四五6點後得閒，或者禮拜六 14:00-18:00',
    '中五六，星期一二三四五六都得',
    '每小時350，星期一二三四五都得',
    '星期一二三四五六七都得，你揀',
    '每堂$350，逢二三四五六，DSE 5**',
    'P1-3 $180, P4-6 $200, F1-3 $250',
    '小四五六，中一二三四五都教，得閒打俾我',
  ])('pass whole: %s', (text) => {
    // `isContainChineseNumber` doesn't leave out days itself and would find the four numerals in
    // 星期一二三四, so the test removes them first.
    expect([isBlocked(text), isContainChineseNumber(withoutDaysAndFees(text)), masked(text)]).toEqual([
      false,
      false,
      text,
    ]);
  });

  // The flag tells whether five numerals stay together. In 星期一三五四六 the 四 breaks the rising order,
  // so nothing counts as days and the text is blocked. $98123456 has too many digits for a fee.
  // $9123 $4567 has only runs of four, so it is just warned about and masked.
  it.each([
    ['五六一二三四五六', true],
    ['星期九八一二三四五六', true],
    ['中五六七八九一二三', true],
    ['星期98123456', true],
    ['$98123456', true],
    ['98123456年', true],
    ['我2026年開始教，電話98123456', true],
    ['五六 一二三四 五六', false],
    ['五六啦一二三四啦五六', false],
    ['五六都得一二三四都得五六', false],
    ['2345 星期一二三四', false],
    ['$9123 $4567', false],
    ['$9870 $5430', false],
    ['9870元5430元', false],
    ['$9876，之後5432', false],
    ['9123年4567年', false],
    ['2034年 567 8', false],
    ['9123室4567室', false],
    ['1月5日，6123 4567', false],
    ['$612，$345，$67', false],
    ['612一個345一個67一個', false],
    ['每堂612，每堂34，每堂567', false],
    ['9876一堂5432一堂', false],
    ['681巴士234巴士56巴士', false],
    ['Room 2305 Room 4112', false],
    ['六一二三一堂四五六七一堂', true],
    ['$610，或者$554，再$32', false],
    ['$9870，如果唔得就$5430', false],
    ['每堂674，跟住$918一堂都得$70', false],
    ['66堂呀215巴士 and 526歲', false],
    ['Flat 2117，再90樓，74座', false],
    ['打俾我，2025年612號7樓', false],
    ['JS9123同JS4567', false],
    ['9123 seven 456', false],
    ['$4800$8810可以嗎', false],
    ['$7一堂或者$8210，定係$120', false],
    ['得閒就5460蚊  收8400', false],
    ['每堂615，跟住每堂9八七，同埋$六四一堂', false],
    ['我電話係七七六 and 星期一三五四六', true],
    ['F.三七一四 逢二三四六', false],
  ])('hide no phone number: %s, which blocks a tutor: %s', (text, blocks) => {
    expect([isBlocked(text), isWarned(text), masked(text) !== text]).toEqual([blocks, true, true]);
  });
});

describe('number-only messages', () => {
  // One leftover character makes the count 0, as the "a" of 12a does. 十 isn't among the numerals.
  it.each([
    ['1 2 3', 3],
    ['One two', 2],
    ['八八八', 3],
    ['12a', 0],
    ['十', 0],
    ['', 0],
  ])('%s holds %i numbers', (text, count) => {
    expect(countStringNumber(text)).toBe(count);
  });

  it('add up over a run of the sender, past what others say', () => {
    const mine = (text: string) => ({ user: { _id: 7 }, text });
    const other = { user: { _id: 8 }, text: '好' };
    // Messages of others, or without a user, are skipped and don't end the run: 1 + 2 + 3 digits
    // reach the limit of five.
    expect(isContinueSendingNumber(7, '1', [other, mine('23'), other, {}, mine('456')])).toBe(true);
    // The sender's own "ok" ends the run, which leaves 1 + 2 = 3.
    expect(isContinueSendingNumber(7, '1', [mine('23'), mine('ok'), mine('456')])).toBe(false);
    expect(isContinueSendingNumber(7, 'ok', [mine('23456')])).toBe(false);
  });

  // 二四 after 一三五 makes five numerals, but each message rises and no day repeats, so they pass as
  // days. A repeated 五六, a falling 二一, a 九 or Arabic digits rule that out.
  it.each([
    ['二四', ['一三五'], false],
    ['一二三四五', [], false],
    ['一二三四', ['九八'], true],
    ['五六', ['一二三四', '五六'], true],
    ['二一', ['三四五'], true],
    ['12345', [], true],
  ])('%s after %j adds up to a phone number: %s', (text, before, isRefused) => {
    const messages = before.map((earlier) => ({ user: { _id: 7 }, text: earlier }));
    expect(isContinueSendingNumber(7, text, messages)).toBe(isRefused);
  });
});

it('takes a missing text for an innocent one', () => {
  expect([isContainPhoneNumber(null), countStringNumber(undefined), hideEmail(null)]).toEqual([
    false,
    0,
    null,
  ]);
});

// Near misses repeated to about ten thousand characters make a pattern that backtracks badly show
// its cost. The title gives the index instead of such a text.
it.each([
  'one '.repeat(2500),
  `one two three ${'x'.repeat(9986)}`,
  'twoneight\n'.repeat(1000),
  `${'one'.repeat(6)}x`.repeat(526),
  `1${' '.repeat(9999)}`,
  '234 . '.repeat(1667),
  '@'.repeat(10_000),
  '一、'.repeat(5000),
  `$9999${' '.repeat(9995)}`,
  'mar'.repeat(3333),
  '1 '.repeat(5000),
  '*'.repeat(10_000),
  '星期'.repeat(5000),
  '9'.repeat(10_000),
])('every guard is quick with a hostile text (%#)', (text) => {
  // One measurement sums eight calls, and the limit holds for all of them together.
  const measure = () => {
    const start = performance.now();
    for (const flag of [false, true]) {
      hidePhoneNumber(text, flag);
      isContainChineseNumber(text, flag);
    }
    for (const guard of [hideChineseNumber, hideEmail, isContainFiveNumber, countStringNumber]) guard(text);
    return performance.now() - start;
  };
  // On a busy machine one run may be slow by chance; a slow guard is slow in all five.
  expect(Math.min(...Array.from({ length: 5 }, measure))).toBeLessThan(50);
});
