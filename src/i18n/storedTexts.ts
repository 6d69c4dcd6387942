/**
 * Texts that several sections show and that tutors' records store as values. If a text is changed, older records no
 * longer match it.
 */
export const FULL_TIME_TUTOR = '全職導師';
export const CURRENT_TEACHER = '現職教師';
export const NO_IELTS_SCORE = '不適用';
