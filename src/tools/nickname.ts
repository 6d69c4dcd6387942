import { isContainChineseNumber, isContainEmail, isContainPhoneNumber } from './contactGuards';

/** A nickname may not advertise exams, subjects or marks. */
const REFUSED_WORDS = ['*', 'DSE', '科', '分'];

/** True if a nickname may be shown to everybody. It must not hold contact details either. An empty one passes. */
export const checkingTutorName = (name: string): boolean =>
  !REFUSED_WORDS.some((word) => name.includes(word)) &&
  !isContainPhoneNumber(name) &&
  !isContainEmail(name) &&
  !isContainChineseNumber(name);
