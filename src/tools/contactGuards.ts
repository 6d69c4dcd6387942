import { hideString } from './texts';

/**
 * Students and tutors may exchange phone numbers, mail addresses and links to other meeting places only after their
 * match is settled. These functions find such details in what people write, and mask them in what others read.
 */

type MaybeText = string | null | undefined;

const SKYPE_INVITE_HOST = 'join.skype.com';
const GOOGLE_HOSTS = ['docs.google.com', 'meet.google.com', 'drive.google.com'];

const NUMERALS = '零一二三四五六七八九壹貳叁參肆伍陸柒捌玖拾';
/** The characters after the digit in a keycap emoji such as 1️⃣. */
const KEYCAP_MARKS = '\uFE0F\u20E3';

const NUMBER_WORD = '(?:[Zz]ero|[Oo]ne|[Tt]wo|[Tt]hree|[Ff]our|[Ff]ive|[Ss]ix|[Ss]even|[Ee]ight|[Nn]ine)';
/** Any other English word ends the number, as in "one-to-one, two hours each". A capital may begin a name instead. */
const FOUR_NUMBER_WORDS = `(?<![A-Za-z])(?=[a-z])${NUMBER_WORD}(?:(?:[^A-Za-z\\n]|[Aa]nd)+${NUMBER_WORD}){3,}(?![A-Za-z])`;
const ANY_FOUR_NUMERALS = `[0-9${NUMERALS}${KEYCAP_MARKS}]{4,}`;

const NUMBER_TOKEN = new RegExp(`one|two|three|four|five|six|seven|eight|nine|ten|[${NUMERALS}]|[0-9]`, 'g');
const FIVE_NUMERALS = new RegExp(`[0-9]{5}|[${NUMERALS}]{5}`);
const STRICT_NUMBER = new RegExp(`${FOUR_NUMBER_WORDS}|${ANY_FOUR_NUMERALS}`, 'g');
const LOOSE_NUMBER = new RegExp(`${FOUR_NUMBER_WORDS}|[0-9]{5}|[${NUMERALS}]{4}|[0-9${KEYCAP_MARKS}]{8}`);
const SKYPE_INVITE = new RegExp(`${SKYPE_INVITE_HOST.replaceAll('.', '\\.')}.*`, 'g');
const LINE_WITH_AT = /^.*@.*$/gm;

// Lessons can't be arranged without days, forms and fees. They count as such only where no other number touches them.
const OTHER_NUMBER = `[\\p{N}${NUMERALS}${KEYCAP_MARKS}]|\\*+[0-9]`;
const TIME = `[0-9]{1,2}(?:[:：][0-9]{2}|[點時]|[ap]m)|[${NUMERALS}]點`;
const WEEK = '一?二?三?四?五?六?七?';
/** Days or forms, as in 星期一二三四五6點. */
const RISING = `(?<!${OTHER_NUMBER})(?=[一二三四五六七八九])${WEEK}八?九?(?=${TIME}|(?!${OTHER_NUMBER}))`;
const DIGIT_DAYS = `(?<=星期|禮拜)(?=[1-7])1?2?3?4?5?6?7?(?!${OTHER_NUMBER})`;
const FEE = `(?<!${OTHER_NUMBER})[0-9]{5}(?!${OTHER_NUMBER})`;
const DAYS_AND_FEES = new RegExp(`${RISING}|${DIGIT_DAYS}|(?<=[$＄] ?)${FEE}|${FEE}(?= ?[元蚊])`, 'gu');
const NUMBER_TO_HIDE = new RegExp(`((?<=星期|禮拜|[逢中小])${RISING})|${STRICT_NUMBER.source}`, 'gu');
const ONLY_DAYS = new RegExp(`^(?=..)${WEEK}$`);

const SEPARATOR = '\\s*(?:[.-]\\s*)?';
const AREA_CODE = '(?:[2-9]1[02-9]|[2-9][02-8]1|[2-9][02-8][02-9])';
const AREA = `(?:\\+?1${SEPARATOR})?(?:${AREA_CODE}|\\(\\s*${AREA_CODE}\\s*\\))${SEPARATOR}`;
const EXCHANGE = '(?:[2-9]1[02-9]|[2-9][02-9]1|[2-9][02-9]{3})';
const EXTENSION = '\\s*(?:#|x\\.?|ext\\.?|extension)\\s*[0-9]+';

const phonePattern = (lineNumber: string) =>
  new RegExp(`(?:${AREA})?${EXCHANGE}${SEPARATOR}${lineNumber}(?:${EXTENSION})?`, 'gi');

const WHOLE_PHONE = phonePattern('[0-9]{4}');
const PARTIAL_PHONE = phonePattern('[0-9]{0,4}');

const finds = (text: MaybeText, pattern: RegExp): boolean =>
  typeof text === 'string' && text.search(pattern) >= 0;

const cover = <T extends MaybeText>(
  text: T,
  pattern: RegExp,
  mask: (match: string, group?: string) => string,
): T => (typeof text === 'string' ? text.replace(pattern, mask) : text) as T;

const stars = (match: string): string => hideString(match, 0);

/** The number of digits, numerals and number words in a text that consists of nothing else; otherwise 0. */
export const countStringNumber = (text: MaybeText): number => {
  if (typeof text !== 'string') return 0;
  const compact = text.toLowerCase().replace(/\s/g, '');
  const tokens = compact.match(NUMBER_TOKEN) ?? [];
  return tokens.join('') === compact ? tokens.length : 0;
};

/** True for answers such as 一三五 and 二四. A day named twice may belong to a phone number. */
const areDays = (texts: MaybeText[]): boolean => {
  const days = texts.map((text) => text?.replace(/\s/g, '') ?? '');
  const all = days.join('');
  return days.every((one) => ONLY_DAYS.test(one)) && new Set(all).size === all.length;
};

/**
 * True if this message and the sender's last ones consist of numbers only, and so may add up to a phone number.
 * `messages` are newest first.
 */
export const isContinueSendingNumber = (
  senderId: number | string,
  text: MaybeText,
  messages: readonly { user?: { _id: number | string }; text?: MaybeText }[],
): boolean => {
  let total = countStringNumber(text);
  if (total === 0) return false;
  const run = [text];
  for (const message of messages) {
    if (String(message.user?._id) !== String(senderId)) continue;
    const count = countStringNumber(message.text);
    if (count === 0) break;
    total += count;
    run.push(message.text);
  }
  return total >= 5 && !areDays(run);
};

/** The text without days, forms and fees, which nobody is blocked or refused for. */
export const withoutDaysAndFees = <T extends MaybeText>(text: T): T => cover(text, DAYS_AND_FEES, () => ' ');

export const isContainFiveNumber = (text: MaybeText): boolean =>
  finds(withoutDaysAndFees(text), FIVE_NUMERALS);

/** With `partial` the beginning of a phone number is enough, so many years and amounts are found too. */
export const isContainPhoneNumber = (text: MaybeText, partial = false): boolean =>
  finds(text, partial ? PARTIAL_PHONE : WHOLE_PHONE);

/** Masks each phone number but its last three characters, or its last one when it is short. */
export const hidePhoneNumber = <T extends MaybeText>(text: T, partial = false): T =>
  cover(text, partial ? PARTIAL_PHONE : WHOLE_PHONE, (match) => {
    const masked = match.length - (match.length > 6 ? 3 : 1);
    return stars(match.slice(0, masked)) + match.slice(masked);
  });

/**
 * Finds numbers written in words or Chinese numerals, and invitations to Skype. With `strict` four digits are enough.
 */
export const isContainChineseNumber = (text: MaybeText, strict = false): boolean =>
  finds(text, strict ? STRICT_NUMBER : LOOSE_NUMBER) || finds(text, SKYPE_INVITE);

export const hideChineseNumber = <T extends MaybeText>(text: T): T =>
  cover(
    cover(text, NUMBER_TO_HIDE, (match, days) => days ?? stars(match)),
    SKYPE_INVITE,
    stars,
  );

export const isContainEmail = (text: MaybeText): boolean => finds(text, /@/);

/** Masks each line that holds an "@", but its first two characters. */
export const hideEmail = <T extends MaybeText>(text: T): T =>
  cover(text, LINE_WITH_AT, (line) => hideString(line, 2));

export const isContainGoogleDoc = (text: MaybeText): boolean =>
  typeof text === 'string' && GOOGLE_HOSTS.some((host) => text.includes(host));
