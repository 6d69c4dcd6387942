import { t } from '@/i18n/Translations';

/** Records hold special requests only as text, so this is how to find them there. */
const FULL_TIME = '全職導師';
const IN_ENGLISH = '全英語';

export const REQUEST_SEPARATOR = ', ';

/** The ready-made requests that the wizard and the form both offer. */
export const commonRequests = (): string[] =>
  ([1, 2, 3, 4, 5, 6, 7, 8, 9] as const).map((n) => t(`Case.temp${n}`));

export const asksFullTime = (request: string): boolean => request.includes(FULL_TIME);

/** Turns a wish around, as in "not a man". */
const NEGATION = /[不唔勿無]/;

/**
 * The sex that the requests ask for, or "Both". Only a wish in exactly these words counts, and only if no other asks
 * for the opposite: tutors read the whole text anyway.
 */
export const wantedSex = (requests: string): 'F' | 'M' | 'Both' => {
  const wishes = requests.split(/[,，、;；。\n]/).filter((wish) => !NEGATION.test(wish));
  const words = wishes.flatMap((wish) => wish.trim().split(/\s+/));
  const isWanted = (tutor: string, opposite: string) =>
    words.includes(tutor) && !words.some((word) => word.includes(opposite));
  const [woman, man] = [t('Tab2_Student.CreateCase.Ftutor'), t('Tab2_Student.CreateCase.Mtutor')];
  if (isWanted(woman, man)) return 'F';
  return isWanted(man, woman) ? 'M' : 'Both';
};

/** True when such a tutor is hard to find at the usual fee. */
export const asksMuch = (request: string): boolean => asksFullTime(request) || request.includes(IN_ENGLISH);
