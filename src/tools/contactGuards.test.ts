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
} from './contactGuards';

const EVERYDAY = ['星期三 19:30 至 21:00', '$150/小時', '中五 5B 班，一對一', 'one to one, twice a week', ''];

describe('detectors', () => {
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
      ['1234 5678', '九八七六 五', '九8七6五', '2022年9月'],
    ],
    [
      'a written number',
      (text) => isContainChineseNumber(text),
      [
        '12345',
        '九八七六',
        '1\uFE0F\u20E32\uFE0F\u20E33\uFE0F\u20E3',
        'one two three four',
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
    expect(found.filter((text) => !guard(text))).toEqual([]);
    expect([...innocent, ...EVERYDAY].filter(guard)).toEqual([]);
  });
});

describe('masks', () => {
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

  it.each([
    ['電話9八7六，謝謝', '電話****，謝謝'],
    ['1\uFE0F\u20E32\uFE0F\u20E3 ok', '****** ok'],
    ['my one two and three four five ok', `my ${'*'.repeat(27)} ok`],
    ['用 join.skype.com/abc 傾\n下一行', `用 ${'*'.repeat(20)}\n下一行`],
    ['$310，19:30', '$310，19:30'],
  ])('hideChineseNumber of %s', (text, masked) => {
    expect(hideChineseNumber(text)).toBe(masked);
  });

  it('hideEmail masks every line that holds an "@"', () => {
    expect(hideEmail('你好\nab@c.hk 或\n再見\nx@y.hk\r\n@')).toBe('你好\nab*******\n再見\nx@****\r\n@');
  });
});

describe('number-only messages', () => {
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
    expect(isContinueSendingNumber(7, '1', [other, mine('23'), other, {}, mine('456')])).toBe(true);
    expect(isContinueSendingNumber(7, '1', [mine('23'), mine('ok'), mine('456')])).toBe(false);
    expect(isContinueSendingNumber(7, 'ok', [mine('23456')])).toBe(false);
  });
});

it('takes a missing text for an innocent one', () => {
  expect([isContainPhoneNumber(null), countStringNumber(undefined), hideEmail(null)]).toEqual([
    false,
    0,
    null,
  ]);
});

it.each([
  'one '.repeat(2500),
  `one two three ${'x'.repeat(9986)}`,
  'twoneight\n'.repeat(1000),
  `1${' '.repeat(9999)}`,
  '234 . '.repeat(1667),
  '@'.repeat(10_000),
])('every guard is quick with a hostile text (%#)', (text) => {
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
