/**
 * Lessons can't be arranged without numbers: days, forms, fees, years, flats. The contact guards leave these out, but
 * only from a text whose other numbers can't belong to a phone number.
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
const DAYS = rising('一二三四五六');

const TO = '\\s*[-–~至到]\\s*';
const HOUR = '(?:[01]?[0-9]|2[0-4])(?:[:：](?:00|15|30|45))?';
const TIME = `(?:${HOUR}${TO}${HOUR}|[0-2]?[0-9][:：](?:00|15|30|45)|${HOUR} ?(?:點|時|[ap]m))(?!${NUMERAL})`;
const NAMED_DAYS = `(?:星期|禮拜|拜|週|周|逢|中|小|form ?|f\\.?)(?:${DAYS}|${rising('123456')})(?: ?${TIME}|(?!${NUMERAL}))`;

/** Up to three digits, less than $2000, or a rounder price: what is left is seldom half a phone number. */
const PRICE = '(?:1,?[0-9]{3}|[1-9],?[0-9]{2}[058]|[1-9][0-9],?[0-9]00|[1-9][0-9]{0,2})(?:\\.[0-9]{1,2})?';
/** A price before 一小時, a bus, marks or a page. */
const THREE_DIGITS = '[1-9][0-9]{2}';
const YEAR = '(?:19[5-9]|20[0-4])[0-9]';
const DAY_AND_MONTH = '(?:[0-2]?[0-9]|3[01])/(?:0?[1-9]|1[0-2])';
/** Times such as 1630. */
const CLOCK = '(?:[01][0-9]|2[0-3])(?:00|15|30|45)';
const FLAT = '[1-4]?[0-9][01][0-9]';
const COUNT = '(?:[1-5]?[0-9]|[6-9]0|100)';
const UNIT = '(?:[年月日號點時分堂次個歲樓座班人%]|小時|mins?|hours?|hrs?|[ap]m|/f)';

const EVERYDAY = [
  NAMED_DAYS,
  whole(TIME),
  `[$＄時堂鐘薪費收價共] ?${whole(PRICE)}`,
  `${whole(PRICE)} ?[元蚊]`,
  `${whole(THREE_DIGITS)}(?=${HOW_MANY})`,
  `(?<![${NUMERALS}])${HOW_MANY}`,
  `(?:[搭坐轉]|[巴線]士?) ?${whole(THREE_DIGITS)}`,
  `${whole(THREE_DIGITS)} ?(?:號?[小巴][士巴]|[分頁題])`,
  whole(`${CLOCK}${TO}${CLOCK}`),
  `(?:(?:星期|禮拜|週|周)[一二三四五六]?|[日朝晝晚])${CLOCK}(?:${TO}${CLOCK})?(?!${NUMERAL})`,
  `${whole(`${YEAR}(?:${TO}(?:${YEAR}|[0-9]{2})|/[0-9]{2})?`)} ?(?:學?年|(?:hk)?dse)`,
  `(?:dse|papers?|class of) ?${whole(YEAR)}`,
  whole(`${YEAR}${TO}${YEAR}`),
  `${whole(YEAR)}嘅? ?(?:past )?paper`,
  `${whole('二[零〇][一二三四][零〇一二三四五六七八九]')}年`,
  whole(`${YEAR}[-/.][0-9]{1,2}[-/.][0-9]{1,2}|${DAY_AND_MONTH}(?:/${YEAR})?`),
  `${whole(`${COUNT}(?:${TO}${COUNT})?`)} ?${UNIT}`,
  `[道街路]${whole('[0-9]{1,3}')}號`,
  `${whole(FLAT)}室`,
  `(?:flat|room|rm|unit|單位) ?(?=[0-9]{4})${whole(FLAT)}`,
  whole('[1-7]\\*{1,2}'),
].join('|');

const NUMBER_WORD = '\\b(?:zero|one|two|three|four|five|six|seven|eight|nine)\\b';
const FIGURE = new RegExp(
  `(?<everyday>${EVERYDAY})|(?<days>${whole(DAYS)})|(?<masked>\\*{3}|\\*${NUMERAL})|(?<short>${whole('[0-9]{2,3}')})|${NUMERAL}|${NUMBER_WORD}`,
  'gi',
);
const LETTERS = /[a-z\u3400-\u9FFF]/gi;
const SEPARATORS = new RegExp(BETWEEN, 'g');
/** No phone number begins with a 1. */
const EIGHT_DIGITS = /^[^一1].{7}/;
const NO_WORDS =
  '(?:[^0-9a-z\\u3400-\\u9FFF]|[元蚊年室號分頁題一個小時堂次每收共搭坐轉巴士日朝晝晚]|flat|room|rm|unit|單位)*';
/** Eight digits in two or three everyday numbers, as in $9870 $5430. The years 2025-2026 pass. */
const PHONE_IN_PARTS = new RegExp(
  `(?<![0-9])(?!20[0-4])[2-9],?[0-9]{2}(?:[0-9]${NO_WORDS}[0-9],?[0-9]{3}|` +
    `${NO_WORDS}(?:[0-9]{3}${NO_WORDS}[0-9]{2}|[0-9]{2}${NO_WORDS}[0-9]{3}))(?![0-9])`,
  'i',
);
const ONLY_DAYS = new RegExp(`^${DAYS}$`);

/** True if a text consists of days or forms, as 一三五 does. */
export const isDayList = (text?: string | null): boolean => ONLY_DAYS.test(text?.trim() ?? '');

/** True if there are too few words between two numbers: together they may be a phone number. */
const follows = (text: string, number: RegExpExecArray, previous?: RegExpExecArray): boolean => {
  if (!previous) return false;
  const words = text.slice(previous.index + previous[0].length, number.index).match(LETTERS) ?? [];
  return words.length < (number.groups?.days || previous.groups?.days ? 2 : 1);
};

/** The everyday numbers of a text; none if the others, or some that were masked before, may hold a phone number. */
const everydayNumbers = (text: string): RegExpExecArray[] => {
  if (PHONE_IN_PARTS.test(text)) return [];
  const found: RegExpExecArray[] = [];
  let digits = '';
  let previous: RegExpExecArray | undefined;
  for (const number of text.matchAll(FIGURE)) {
    const { groups } = number;
    if (groups?.everyday || groups?.days) found.push(number);
    if (groups?.everyday) continue;
    if (groups?.masked || follows(text, number, previous)) return [];
    digits += (groups?.days ?? groups?.short ?? '').replace(SEPARATORS, '');
    previous = number;
  }
  return EIGHT_DIGITS.test(digits) ? [] : found;
};

/** The text with each character of its everyday numbers replaced by `LEFT_OUT`. */
export const withoutEveryday = (text: string): string => {
  let end = 0;
  const parts = everydayNumbers(text).map(({ 0: number, index }) => {
    const before = text.slice(end, index);
    end = index + number.length;
    return before + LEFT_OUT.repeat(number.length);
  });
  return parts.join('') + text.slice(end);
};
