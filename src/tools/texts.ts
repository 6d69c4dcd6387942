export const padLeadingZeros = (value: number | string, width: number): string =>
  String(value).padStart(width, '0');

/** The absolute amount with exactly two decimals. */
export const getFormatDollar = (amount: number): string => Math.abs(amount).toFixed(2);

export const isJson = (text?: string | null): boolean => {
  if (!text) return false;
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
};

/** Keeps the first `count` characters, and replaces each other one by "*". */
export const hideString = <T extends string | null | undefined>(text: T, count: number): T =>
  (text ? text.slice(0, count) + '*'.repeat(Math.max(0, text.length - count)) : text) as T;

/** @public */
export const getRepeatSymbol = (symbol: string, count: number): string => symbol.repeat(Math.max(1, count));

export const insertLetterToString = (text: string, insertion: string, position: number): string => {
  const at = Math.max(0, position);
  return text.slice(0, at) + insertion + text.slice(at);
};

/** True for no value, "", 0, false and an empty list. */
export const isEmpty = (value: unknown): boolean => !value || (Array.isArray(value) && value.length === 0);

/** Reads the whole number at the beginning of a text, or rounds a number down towards 0; NaN if there is none. */
export const toWholeNumber = (value: unknown): number => Number.parseInt(String(value), 10);

/** Joins the characters of each word by invisible marks, so that even a Chinese line breaks only at a space. */
export const unbroken = (text: string): string => text.replace(/(\S)(?=\S)/gu, '$1\u2060');
