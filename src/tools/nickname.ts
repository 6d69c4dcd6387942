import { isContainChineseNumber, isContainEmail, isContainPhoneNumber } from './contactGuards';

/** A nickname makes no claims about exams, subjects or marks. */
const REFUSED_WORDS = ['*', 'DSE', '科', '分'];

/** True when a nickname may be shown to everybody: it also holds no way to get in touch. An empty one passes. */
export const checkingTutorName = (name: string): boolean =>
  !REFUSED_WORDS.some((word) => name.includes(word)) &&
  !isContainPhoneNumber(name) &&
  !isContainEmail(name) &&
  !isContainChineseNumber(name);
