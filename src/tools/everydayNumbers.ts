import { numbersIn, type TextNumber, YEAR } from './textNumbers';

/**
 * What the contact guards leave out: the everyday numbers of a text, unless some in a row have the eight digits of a phone
 * number.
 */

/** Stands for each character that was left out. */
export const LEFT_OUT = '\uE000';

const TALK_OF_PHONES =
  /電話|號碼|打[俾畀比給]|記低|[加搵]我|聯絡|call|phone|tel|whatsapp|wts|number|signal|wechat|微信/i;
const PHONE = /^[2-9].{7}$/;
const ONLY_YEAR = new RegExp(`^${YEAR}$`);
const FIVE_DAYS_IN_ORDER = /^(?=.{5}$)1?2?3?4?5?6?7?1?2?3?4?5?6?$/;
const LONE_NUMERAL = /^[一二三四五六七八九]$/;

/** True for days such as 一二三四五 or 五六一二三. */
const isWorkWeek = ({ meaning, digits }: TextNumber): boolean =>
  meaning !== 'unknown' && FIVE_DAYS_IN_ORDER.test(digits);

/** Nothing tells what the number is, so it may well be a part of a phone number. */
const isOdd = (number: TextNumber): boolean =>
  (number.meaning === 'unknown' || number.meaning === 'bare') &&
  number.digits.length > 1 &&
  !isWorkWeek(number);

/** True for a price that is round, or fits to a number beside it, as in 8 x 375 = 3000. */
const isPrice = (price: number, beside: readonly number[]): boolean =>
  price % 50 === 0 ||
  beside.some(
    (other) =>
      other > 1 && other !== price && (other % price === 0 || (price % 10 === 0 && price % other === 0)),
  );

/** True for counts, years and prices. The parts of a phone number are rarely all of these. */
const areUsual = (numbers: readonly TextNumber[]): boolean =>
  numbers.every(
    ({ digits }) =>
      digits.length === 1 ||
      ONLY_YEAR.test(digits) ||
      (!digits.startsWith('0') &&
        isPrice(
          Number(digits),
          numbers.map((other) => Number(other.digits)),
        )),
  );

/**
 * The numbers from `start` on that make up eight digits together, if they can spell a phone number. A single number with
 * all eight needs no look here: no rule takes it for an everyday number, so the guards see it anyway.
 */
const phoneParts = (numbers: readonly TextNumber[], start: number): readonly TextNumber[] => {
  let digits = '';
  let end = start;
  for (; digits.length < 8 && end < numbers.length; end += 1) digits += numbers[end]?.digits;
  return end - start > 1 && PHONE.test(digits) ? numbers.slice(start, end) : [];
};

const everydayNumbers = (text: string): TextNumber[] => {
  const numbers = numbersIn(text);
  const talksOfPhones = TALK_OF_PHONES.test(text);
  const isSure = (number: TextNumber): boolean =>
    isWorkWeek(number) || (number.meaning === 'calendar' && !talksOfPhones);
  const mayBePhone = (parts: readonly TextNumber[]): boolean =>
    parts.some(isOdd) || (!parts.some(isSure) && (talksOfPhones || !areUsual(parts)));

  // The 一 of 一堂 may belong to a phone number or not.
  const readings = [numbers, numbers.filter(({ written }) => !LONE_NUMERAL.test(written))];
  const suspects = new Set(
    readings.flatMap((reading) =>
      reading
        .map((_, start) => phoneParts(reading, start))
        .filter(mayBePhone)
        .flat(),
    ),
  );
  return numbers.filter((number) =>
    suspects.size > 0 ? isSure(number) && !suspects.has(number) : number.meaning !== 'unknown',
  );
};

/** The text with each character of its everyday numbers replaced by `LEFT_OUT`. */
export const withoutEveryday = (text: string): string => {
  let last = 0;
  const parts = everydayNumbers(text).map(({ start, written }) => {
    const before = text.slice(last, start);
    last = start + written.length;
    return before + LEFT_OUT.repeat(written.length);
  });
  return parts.join('') + text.slice(last);
};
