/** Subjects for which no teaching language is chosen. */
const LANGUAGE_NEUTRAL: ReadonlySet<string> = new Set([
  'instrument',
  'language',
  'chinese_overall',
  'ielts',
  'chinese_literature',
  'chinese_history',
  'english_overall',
  'english_literature',
]);

export const isLanguageNeutral = (subject: string): boolean => LANGUAGE_NEUTRAL.has(subject);

export type ProfileType = 'music' | 'language' | 'exam';

/**
 * Only the first subject decides, so the order of the list matters. An empty list gives 'exam',
 * because subjects[0] is then undefined.
 */
export const getProfileType = (subjects: readonly string[]): ProfileType =>
  subjects[0] === 'instrument' ? 'music' : subjects[0] === 'language' ? 'language' : 'exam';

/** For how many of a case's subjects a teaching language must be chosen. */
export const getNumLangNeeded = (examType?: string | null, subjects?: readonly string[] | null): number =>
  examType || !subjects ? 0 : subjects.filter((subject) => !isLanguageNeutral(subject)).length;

/**
 * Searches the whole list, unlike getProfileType: for ['ielts', 'instrument'] this gives
 * 'Instrument', while getProfileType gives 'exam'.
 */
export const getAnalyticsEventSubjectType = (
  examType: string | null | undefined,
  subjects: readonly string[],
): 'Instrument' | 'Langauge' | 'Local' | 'INTL' => {
  // This test goes first, so a list with both 'instrument' and 'language' counts as 'Instrument'.
  if (subjects.includes('instrument')) return 'Instrument';
  if (subjects.includes('language')) return 'Langauge';
  return examType === '' || examType === undefined ? 'Local' : 'INTL';
};
