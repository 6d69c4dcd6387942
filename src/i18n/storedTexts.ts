/**
 * Texts that tutors' records hold as values and that several sections show. A record keeps the text it was
 * written with: once a text here changes, older records no longer match it.
 */
export const FULL_TIME_TUTOR = '全職導師';
export const CURRENT_TEACHER = '現職教師';
export const NO_IELTS_SCORE = '不適用';
