import { t } from '@/i18n/Translations';

/** Records hold special requests only as text, so this is how to find them there. */
const FULL_TIME = '全職導師';
const IN_ENGLISH = '全英語';

export const REQUEST_SEPARATOR = ', ';

/** The ready-made requests that the wizard and the form both offer. */
export const commonRequests = (): string[] =>
  ([1, 2, 3, 4, 5, 6, 7, 8, 9] as const).map((n) => t(`Case.temp${n}`));

export const asksFullTime = (request: string): boolean => request.includes(FULL_TIME);

/**
 * Turns a sex down, whatever words of wishing stand in between (唔想要男導師). "Please" (唔該) is no refusal, although it
 * begins with "not".
 */
const REFUSED =
  /(?:[不勿無]|唔(?!該))[想要需須必一定好用接受考慮介意限找搵安排 ]*[男女]+導師|[男女]導師(?:[不唔]要|勿擾)$/g;

/** The sex that the requests ask for, or "Both". Who asks for both would rather have a woman. */
export const wantedSex = (requests: string): 'F' | 'M' | 'Both' => {
  const wishes = requests.split(/[,，、;；。\n]/).map((wish) => wish.trim().replace(REFUSED, ''));
  const isWanted = (tutor: string) => wishes.some((wish) => wish.includes(tutor));
  if (isWanted(t('Tab2_Student.CreateCase.Ftutor'))) return 'F';
  return isWanted(t('Tab2_Student.CreateCase.Mtutor')) ? 'M' : 'Both';
};

/** True when such a tutor is hard to find at the usual fee. */
export const asksMuch = (request: string): boolean => asksFullTime(request) || request.includes(IN_ENGLISH);
