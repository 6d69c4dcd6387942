/*
 * Groups card fields while they are typed and finds the first mistake in a finished form.
 */
import { inHongKong } from '@/tools/dates';

export interface TypedCard {
  cardNumber: string;
  expiredDate: string;
  cvc: string;
}

/**
 * match gives null for an empty text, so the fallback keeps an emptied field at ''.
 */
const getSplitString = (text: string, size: number): string[] =>
  text.match(new RegExp(`.{1,${size}}`, 'g')) ?? [''];

export const formatNumber = (typed: string): string => getSplitString(typed.replace(/\s/g, ''), 4).join(' ');

/**
 * A lone digit from 2 to 9 can only be a whole month, so '2' becomes '02', while '1' waits for
 * more.
 */
export const formatExpiry = (typed: string): string =>
  getSplitString((/^[^01]$/.test(typed) ? `0${typed}` : typed).replace(/\//g, ''), 2).join('/');

/** Rounds up to the next $50. */
export const getDefaultDollar = (price: number | string = 100): number =>
  Math.ceil((Number.parseInt(String(price), 10) || 100) / 50) * 50;

/** The last digit of every card number is a check digit over the others. */
const isCardNumber = (digits: string) => {
  // Doubles every second digit from the right. For 5555 5555 5555 4444 the plain digits add 38 and
  // the doubled ones 22, as 10 counts as 1; 60 divides by 10.
  const weighed = [...digits].reverse().map((digit, place) => Number(digit) * (place % 2 === 0 ? 1 : 2));
  return (
    /^\d{13,16}$/.test(digits) &&
    weighed.reduce((sum, value) => sum + (value > 9 ? value - 9 : value), 0) % 10 === 0
  );
};

const isStillValid = (expiry: string, time: number) => {
  const [, month, year] = /^(0[1-9]|1[0-2])\/(\d\d)$/.exec(expiry) ?? [];
  // Year before month makes text order match time order: '2703' >= '2703' passes, '2702' doesn't.
  return month !== undefined && `${year}${month}` >= inHongKong(time).format('YYMM');
};

/** The first mistake in the form, as the key of its text. */
export const cardProblem = ({ cardNumber, expiredDate, cvc }: TypedCard, time: number) => {
  if (!cardNumber) return 'inputCardNo';
  if (!isCardNumber(cardNumber.replace(/\s/g, ''))) return 'inputCorrectNo';
  if (!expiredDate) return 'inputExpireDate';
  if (!isStillValid(expiredDate, time)) return 'inputCorrectExpireDate';
  if (!cvc) return 'inputSecurityCode';
  return /^\d{3}$/.test(cvc) ? undefined : 'inputCorrectSecurityCode';
};
