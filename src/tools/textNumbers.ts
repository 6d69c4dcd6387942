/**
 * The numbers in what people write, and what they mean: lessons can't be arranged without days, forms, fees, years and
 * flats.
 */

export const NUMERALS = '零一二三四五六七八九壹貳叁參肆伍陸柒捌玖拾';

/** All ways to write each digit, from 0 on. */
const WRITTEN_DIGITS: readonly [numerals: string, word: string][] = [
  ['0０〇零拾', 'zero'],
  ['1１①一壹', 'one'],
  ['2２②二貳', 'two'],
  ['3３③三叁參', 'three'],
  ['4４④四肆', 'four'],
  ['5５⑤五伍', 'five'],
  ['6６⑥六陸', 'six'],
  ['7７⑦七柒', 'seven'],
  ['8８⑧八捌', 'eight'],
  ['9９⑨九玖', 'nine'],
];
const NUMERAL = `[${WRITTEN_DIGITS.map(([numerals]) => numerals).join('')}]`;
export const NUMBER_WORD = `(?:${WRITTEN_DIGITS.map(([, word]) => word).join('|')})`;
/** The numeral of 一小時 or 四堂, which may stand right behind a price. */
const HOW_MANY = '[一二三四五六七八九](?=[個粒小堂次日節])';
const whole = (pattern: string): string => `(?<!${NUMERAL})(?:${pattern})(?!(?!${HOW_MANY})${NUMERAL})`;

const BETWEEN = '[、，,/ 至到同或及和-]?';
/** Two or more numerals that only rise, as the days and forms of 一三五, 一、二、三 or 一至五 do. */
const rising = (numerals: string): string =>
  `(?=[${numerals}]${BETWEEN}[${numerals}])${[...numerals].map((numeral) => `${numeral}?`).join(BETWEEN)}`;
const DAYS = rising('一二三四五六七');
/** The same from Friday on, such as 五六日一二. */
const DAYS_FROM_FRIDAY = '(?=[五六七日一二三四]{2})五?六?[七日]?一?二?三?四?';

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
export const YEAR = '(?:19[5-9]|20[0-4])[0-9]';
const MONTH = '(?:jan|feb|mar|apr|may|june?|july?|aug|sep|oct|nov|dec)[a-z]{0,6}';
const DAY_AND_MONTH = '(?:[0-2]?[0-9]|3[01])/(?:0?[1-9]|1[0-2])';
/** Times such as 1630. */
const CLOCK = '(?:[01][0-9]|2[0-3])(?:00|15|30|45)';
const FLAT = '[1-4]?[0-9][01][0-9]';
const COUNT = '(?:[1-5]?[0-9]|[6-9]0|100)';
const UNIT = '(?:[年月日號點時分堂次個歲樓座班人題份科頁%]|小時|mins?|hours?|hrs?|[ap]m|/f)';

/** Days, times, years, scores, and grades from the best down. So few digits are possible that no phone number hides here. */
const CALENDAR = [
  NAMED_DAYS,
  whole(TIME),
  whole(`${CLOCK}${TO}${CLOCK}`),
  `(?<=(?:星期|禮拜|週|周)[一二三四五六]?|[日朝晝晚])${CLOCK}(?:${TO}${CLOCK})?(?!${NUMERAL})`,
  whole(`${YEAR}[-/.][0-9]{1,2}[-/.][0-9]{1,2}|[0-3]?[0-9][-/.][01]?[0-9][-/.]${YEAR}|${DAY_AND_MONTH}`),
  `${whole(YEAR)}(?= ?(?:學?年|(?:hk)?dse|嘅?(?: ?past)? ?paper|入學|畢業|考|屆))`,
  `(?:dse|papers?|class of|in|屆|${MONTH}) ?${whole(`${YEAR}(?:${TO}${YEAR})?`)}`,
  `${whole('二[零〇][一二三四][零〇一二三四五六七八九]')}年`,
  whole('[0-9]\\.5'),
  `sat ?${whole('1[0-6][0-9]0')}`,
  `(?<=gcses? ?)(?=[0-9]{3})9*8*7*6*5*(?!${NUMERAL})`,
].join('|');

const EVERYDAY = [
  `(?<=${DAY_OR_FORM})(?:${DAYS_FROM_FRIDAY}|[1-7一二三四五六七])(?!(?!${CLOCK})${NUMERAL})`,
  whole(YEAR),
  `(?:[$＄]|(?<=[時堂鐘薪費收價共即=x×]) ?)${whole(PRICE)}`,
  `${whole(PRICE)} ?(?:[元蚊]|(?=[x×]))`,
  `${whole(THREE_DIGITS)}(?=${HOW_MANY})`,
  `${whole(THREE_DIGITS)} ?(?:號?[小巴][士巴]|[分頁題字])`,
  `${whole(`${COUNT}(?:${TO}${COUNT})?`)} ?${UNIT}`,
  `[道街路]${whole('[0-9]{1,3}')}號`,
  `${whole(FLAT)}室`,
  `(?:flat|room|rm|unit|單位) ?(?=[0-9]{4})${whole(FLAT)}`,
  // Grades, marks, and the codes of programmes, subjects and calculators.
  whole('[0-9]{1,3}/[1-9][0-9]{1,2}'),
  `js ?${whole('[0-9]{4}')}`,
  `ib ?${whole('[1-7]{4}')}`,
  `(?:cie|level) ?${whole('97[0-9]{2}')}`,
  `fx-?${whole('3[69]50')}`,
  whole('0[56][0-9]{2}|[1-9][0-9]{0,2}000|[0-9]\\.[0-9]{1,2}|[0-3]\\.[0-9]{3,4}'),
].join('|');

/** Days, and numbers of up to three digits, that stand alone, as in 410可以嗎. */
const BARE = [
  `(?<!${NUMERAL})${DAYS}(?!${NUMERAL})`,
  `${whole('[01]?[0-9]{2,3}')}(?![\\s、，,./-]{0,3}[0-9])`,
].join('|');

/** Digits that a mask before this one has covered. */
const MASKED = '\\*{3,}|\\*+(?=[0-9])';
const UNKNOWN = `(?:${MASKED}|(?!${HOW_MANY})${NUMERAL})+|${NUMERAL}|\\b${NUMBER_WORD}\\b`;

const DIGIT = new RegExp(`${NUMERAL}|\\*|${NUMBER_WORD}`, 'gi');
const NUMBER = new RegExp(
  `(?<calendar>${CALENDAR})|(?<everyday>${EVERYDAY})|(?<bare>${BARE})|${UNKNOWN}`,
  'gi',
);
const ONLY_DAYS = new RegExp(`^${DAYS}$`);

export interface TextNumber {
  meaning: 'calendar' | 'everyday' | 'bare' | 'unknown';
  /** As it stands in the text, with words such as 年 that belong to it. */
  written: string;
  start: number;
  /** Its digits from 0 to 9; one that is masked is an asterisk. */
  digits: string;
}

/** True if a text consists of days or forms, as 一三五 does. */
export const isDayList = (text?: string | null): boolean => ONLY_DAYS.test(text?.trim() ?? '');

const VALUES = new Map(
  WRITTEN_DIGITS.flatMap(([numerals, word], value) =>
    [...numerals, word].map((way): [string, string] => [way, String(value)]),
  ),
);

const toDigit = (way: string): string => VALUES.get(way.toLowerCase()) ?? way;

export const numbersIn = (text: string): TextNumber[] =>
  [...text.matchAll(NUMBER)].map(({ 0: written, index: start, groups = {} }) => ({
    meaning: (['calendar', 'everyday', 'bare'] as const).find((name) => groups[name]) ?? 'unknown',
    written,
    start,
    digits: (written.match(DIGIT) ?? []).map(toDigit).join(''),
  }));
