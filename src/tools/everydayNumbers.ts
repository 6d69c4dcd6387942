/**
 * Lessons can't be arranged without numbers: days, forms, fees, years, flats. The contact guards leave these out, unless
 * some in a row have the eight digits of a phone number.
 */

export const NUMERALS = '零一二三四五六七八九壹貳叁參肆伍陸柒捌玖拾';

/** Stands for each character that was left out. */
export const LEFT_OUT = '\uE000';

const NUMERAL = `[0-9０-９①-⑨〇${NUMERALS}]`;
/** The numeral of 一小時 or 四堂, which may stand right behind a price. */
const HOW_MANY = '[一二三四五六七八九](?=[個小堂次日節])';
const whole = (pattern: string): string => `(?<!${NUMERAL})(?:${pattern})(?!(?!${HOW_MANY})${NUMERAL})`;

const BETWEEN = '[、，,/ 至到同或及和-]?';
/** Two or more numerals that only rise, as the days and forms of 一三五, 一、二、三 or 一至五 do. */
const rising = (numerals: string): string =>
  `(?=[${numerals}]${BETWEEN}[${numerals}])${[...numerals].map((numeral) => `${numeral}?`).join(BETWEEN)}`;
const DAYS = rising('一二三四五六七');
/** Days such as 五六一二三, none of them twice. */
const DAYS_IN_ANY_ORDER = '(?:(?<day>[一二三四五六七])(?![一二三四五六七]*\\k<day>)){2,7}';

const TO = '\\s*[-–~至到]\\s*';
const HOUR = '(?:[01]?[0-9]|2[0-4])(?:[:：](?:00|15|30|45))?';
const TIME = `(?:${HOUR}${TO}${HOUR}|[0-2]?[0-9][:：](?:00|15|30|45))(?!${NUMERAL})`;
const FULL_HOUR = `${HOUR} ?(?:點|時|[ap]m)`;
const DAY_OR_FORM = '(?:星期|禮拜|拜|週|周|日|逢|中|小|form ?|(?<![a-z])[fps]\\.?)';
const NAMED_DAYS = `(?<=${DAY_OR_FORM})(?:${DAYS}|${rising('1234567')})(?: ?(?:${TIME}|${FULL_HOUR})|(?!${NUMERAL}))`;

/** Up to three digits, less than $2000, or a rounder price: what is left is seldom half a phone number. */
const PRICE = '(?:1,?[0-9]{3}|[1-9],?[0-9]{2}[058]|[1-9][0-9],?[0-9]00|[1-9][0-9]{0,2})(?:\\.[0-9]{1,2})?';
/** A price before 一小時, a bus, marks or a page. */
const THREE_DIGITS = '[1-9][0-9]{2}';
const YEAR = '(?:19[5-9]|20[0-4])[0-9]';
const MONTH = '(?:jan|feb|mar|apr|may|june?|july?|aug|sep|oct|nov|dec)[a-z]{0,6}';
const DAY_AND_MONTH = '(?:[0-2]?[0-9]|3[01])/(?:0?[1-9]|1[0-2])';
/** Times such as 1630. */
const CLOCK = '(?:[01][0-9]|2[0-3])(?:00|15|30|45)';
const FLAT = '[1-4]?[0-9][01][0-9]';
const COUNT = '(?:[1-5]?[0-9]|[6-9]0|100)';
const UNIT = '(?:[年月日號點時分堂次個歲樓座班人%]|小時|mins?|hours?|hrs?|[ap]m|/f)';

/** Days, times, years, scores, and grades from the best down. So few digits are possible that no phone number hides here. */
const CALENDAR = [
  NAMED_DAYS,
  whole(TIME),
  whole(`${CLOCK}${TO}${CLOCK}`),
  `(?<=(?:星期|禮拜|週|周)[一二三四五六]?|[日朝晝晚])${CLOCK}(?:${TO}${CLOCK})?(?!${NUMERAL})`,
  whole(`${YEAR}[-/.][0-9]{1,2}[-/.][0-9]{1,2}|[0-3]?[0-9][-/.][01]?[0-9][-/.]${YEAR}|${DAY_AND_MONTH}`),
  whole(`${YEAR}(?:${TO}(?:${YEAR}|[0-9]{2})|/[0-9]{2})`),
  `${whole(YEAR)}(?= ?(?:學?年|(?:hk)?dse|嘅?(?: ?past)? ?paper|入學|畢業|考|屆))`,
  `(?:dse|papers?|class of|in|屆|${MONTH}) ?${whole(YEAR)}`,
  `${whole('二[零〇][一二三四][零〇一二三四五六七八九]')}年`,
  whole('[0-9]\\.5'),
  `sat ?${whole('1[0-6][0-9]0')}`,
  `(?<=gcses? ?)(?=[0-9]{3})9*8*7*6*5*(?!${NUMERAL})`,
].join('|');

const EVERYDAY = [
  `(?<=${DAY_OR_FORM})(?:${DAYS_IN_ANY_ORDER}|[1-7一二三四五六七])(?!(?!${CLOCK})${NUMERAL})`,
  whole(YEAR),
  `(?:[$＄]|(?<=[時堂鐘薪費收價共即=]) ?)${whole(PRICE)}`,
  `${whole(PRICE)} ?[元蚊]`,
  `${whole(THREE_DIGITS)}(?=${HOW_MANY})`,
  `(?<![${NUMERALS}])${HOW_MANY}`,
  `(?:[搭坐轉]|[巴線]士?) ?${whole(THREE_DIGITS)}`,
  `${whole(THREE_DIGITS)} ?(?:號?[小巴][士巴]|[分頁題])`,
  `${whole(`${COUNT}(?:${TO}${COUNT})?`)} ?${UNIT}`,
  `[道街路]${whole('[0-9]{1,3}')}號`,
  `${whole(FLAT)}室`,
  `(?:flat|room|rm|unit|單位) ?(?=[0-9]{4})${whole(FLAT)}`,
  // Grades, marks, and the codes of programmes, subjects and calculators.
  whole('[1-7]\\*{1,2}'),
  whole('[1-9][0-9]{0,2}/[1-9]00'),
  `js ?${whole('[0-9]{4}')}`,
  `ib ?${whole('[1-7]{4}')}`,
  `(?:cie|level) ?${whole('97[0-9]{2}')}`,
  `fx-?${whole('3[69]50')}`,
  whole('0[56][0-9]{2}|[1-9][0-9]{0,2}000|[0-9]\\.[0-9]{1,2}|[0-3]\\.[0-9]{3,4}'),
].join('|');

const NUMBER_WORD = '\\b(?:zero|one|two|three|four|five|six|seven|eight|nine)\\b';
/** Digits that a mask before this one has covered. */
const MASKED = '\\*{3,}|\\*+(?=[0-9])';
const DIGIT = new RegExp(`${NUMERAL}|\\*|${NUMBER_WORD}`, 'gi');
const FIGURE = new RegExp(
  `(?<calendar>${CALENDAR})|(?<everyday>${EVERYDAY})|(?<days>(?<!${NUMERAL})${DAYS}(?!${NUMERAL}))|` +
    `(?<short>${whole('[01]?[0-9]{2,3}')})|(?:${MASKED}|(?!(?<=[0-9])${HOW_MANY})${NUMERAL})+|${NUMBER_WORD}`,
  'gi',
);
const LETTERS = /[a-z\u3400-\u9FFF]/gi;
const ONLY_DAYS = new RegExp(`^${DAYS}$`);
const IN_ORDER = new RegExp(`${ONLY_DAYS.source}|^(?=...)1?2?3?4?5?6?7?$`);
const LONE_NUMERAL = /^[一二三四五六七八九]$/;
/** Parts the numbers beside it: with more than eight digits, it belongs to no phone number. */
const BARRIER = '123456789';
const NO_FIRST_DIGIT = /^[01０１〇零一壹]/;
const TALK_OF_PHONES =
  /電話|號碼|打[俾畀比給]|記低|[加搵]我|聯絡|call|phone|tel|whatsapp|wts|number|signal|wechat|微信/i;

/** True if a text consists of days or forms, as 一三五 does. */
export const isDayList = (text?: string | null): boolean => ONLY_DAYS.test(text?.trim() ?? '');

/** True for five days in the order of the week, also from a later one on, as 五六一二三. */
const isWorkWeek = (digits: string): boolean =>
  digits.length === 5 &&
  new Set(digits).size === 5 &&
  /^一?二?三?四?五?六?七?一?二?三?四?五?六?$/.test(digits);

interface Figure {
  kind: 'calendar' | 'everyday' | 'days' | 'short' | 'other';
  start: number;
  end: number;
  digits: string;
  /** The letters between the number before it and this one. */
  wordsBefore: number;
}

const figuresOf = (text: string): Figure[] => {
  let last = 0;
  return [...text.matchAll(FIGURE)].map(({ 0: number, index: start, groups = {} }, order) => {
    const kind = (['calendar', 'everyday', 'days', 'short'] as const).find((name) => groups[name]) ?? 'other';
    const counted = kind === 'everyday' ? number.replaceAll('*', '') : number;
    // A word such as seven counts as one digit.
    const digits = (counted.match(DIGIT) ?? []).map((digit) => digit.at(-1)).join('');
    const wordsBefore = order === 0 ? 99 : (text.slice(last, start).match(LETTERS)?.length ?? 0);
    last = start + number.length;
    return { kind, start, end: last, digits, wordsBefore };
  });
};

const isExplained = ({ kind, digits }: Figure): boolean =>
  kind === 'calendar' || kind === 'everyday' || isWorkWeek(digits);

/** True if there are too few words between the two numbers, and they may belong together. */
const touch = (first: Figure | undefined, second: Figure | undefined): boolean => {
  if (!first || !second || (isExplained(first) && isExplained(second))) return false;
  return second.wordsBefore < 4;
};

/** Zeros at the end, or a mere count as in 4堂: both are usual in prices, and rare in a phone number. */
const roundness = (digits: string): number =>
  digits.length === 1 ? 1 : digits.length - digits.replace(/0+$/, '').length;

/**
 * True if some numbers in a row have the eight digits of a phone number. None begins with 0 or 1. One that stands whole in
 * the text hides nothing: it is never an everyday number.
 */
const spellPhone = (numbers: readonly string[], mayBeRound: boolean): boolean =>
  numbers.some((first, start) => {
    if (first.length === 8) return false;
    let length = 0;
    let round = 0;
    for (let at = start; length < 8 && at < numbers.length; at += 1) {
      length += numbers[at]?.length ?? 0;
      round += roundness(numbers[at] ?? '');
    }
    return length === 8 && (mayBeRound || round < 3) && !NO_FIRST_DIGIT.test(first);
  });

/** True if nothing explains two numbers in a row, without a word between them, as in 912-3456. */
const areTogether = (figures: readonly Figure[]): boolean =>
  figures.some((figure, index) => {
    const before = figures[index - 1];
    return before && figure.wordsBefore === 0 && !isExplained(before) && !isExplained(figure);
  });

/** The everyday numbers of a text. If it may hold a phone number, only those that are surely no part of it. */
const everydayNumbers = (text: string): Figure[] => {
  const figures = figuresOf(text);
  const talksOfPhones = TALK_OF_PHONES.test(text);
  const isSure = ({ kind, digits }: Figure): boolean =>
    isWorkWeek(digits) || (kind === 'calendar' && (IN_ORDER.test(digits) || !talksOfPhones));
  const sure = figures.filter(
    (figure, index) =>
      isSure(figure) && !touch(figures[index - 1], figure) && !touch(figure, figures[index + 1]),
  );

  const numbers = figures.map((figure) => (sure.includes(figure) ? BARRIER : figure.digits));
  // The 一 of 一堂 may count or not.
  const readings = [numbers, numbers.filter((digits) => !LONE_NUMERAL.test(digits))];
  if (areTogether(figures) || readings.some((reading) => spellPhone(reading, talksOfPhones))) return sure;

  const short = figures.filter(({ kind }) => kind === 'short');
  // A text with a short number or two, such as 410可以嗎, holds at most half a phone number.
  const areFew = short.map(({ digits }) => digits).join('').length <= 4;
  return figures.filter(({ kind }) => kind !== 'other' && (kind !== 'short' || areFew));
};

/** The text with each character of its everyday numbers replaced by `LEFT_OUT`. */
export const withoutEveryday = (text: string): string => {
  let last = 0;
  const parts = everydayNumbers(text).map(({ start, end }) => {
    const before = text.slice(last, start);
    last = end;
    return before + LEFT_OUT.repeat(end - start);
  });
  return parts.join('') + text.slice(last);
};
