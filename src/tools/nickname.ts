import { isContainChineseNumber, isContainEmail, isContainPhoneNumber } from './contactGuards';

/** A nickname may not advertise exams, subjects or marks. */
const REFUSED_WORDS = ['*', 'DSE', '科', '分'];
/** The guards take these for days or forms, which a nickname doesn't name. */
const FOUR_DAYS = /[一二三四五六七]{4}/;

/** True if a nickname may be shown to everybody. It must not hold contact details either. An empty one passes. */
export const checkingTutorName = (name: string): boolean =>
  !REFUSED_WORDS.some((word) => name.includes(word)) &&
  !FOUR_DAYS.test(name) &&
  !isContainPhoneNumber(name) &&
  !isContainEmail(name) &&
  !isContainChineseNumber(name);
