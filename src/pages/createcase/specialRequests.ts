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
 * A word of refusal. 唔該, 不過, 非常, 絕對, 特別, 怕醜 and questions (可唔可以, 有無) hold the same characters but refuse nothing,
 * and "not too strict" (不要太嚴) refuses nobody.
 */
const REFUSAL = '(?<![可有特])[不唔勿無非免拒絕避怕除厭別](?![該過常對醜]|[要好]太)';

/**
 * A refusal close before its tutor (唔好幫我搵男導師). It ends where a new wish begins (唔識數學要女導師), but "it isn't that"
 * (唔係) turns down that wish too (唔係特別想要男導師).
 */
const REFUSED = new RegExp(`${REFUSAL}(?:[是係].{0,8}?|.{0,3}?[^要想]{0,5}?)[男女]+導師`, 'g');

/**
 * A tutor with a refusal close behind (男導師除外). It is about something else if the tutor is asked for (要女導師不要遲到),
 * and about the other tutor if the wish ends with that one (女導師不要男導師).
 */
const REFUSED_BEHIND = new RegExp(`(?<![要搵找])[男女]+導師(?=.{0,3}(?!${REFUSED.source}$)${REFUSAL})`, 'g');

/**
 * The sex that the requests ask for. In doubt it is "Both", since tutors read the requests too. Who asks for both would
 * rather have a woman.
 */
export const wantedSex = (requests: string): 'F' | 'M' | 'Both' => {
  const wishes = requests
    .split(/[,，、;；。\n]/)
    .map((wish) => wish.trim().replace(REFUSED_BEHIND, '').replace(REFUSED, ''));
  const isWanted = (tutor: string) => wishes.some((wish) => wish.includes(tutor));
  if (isWanted(t('Tab2_Student.CreateCase.Ftutor'))) return 'F';
  return isWanted(t('Tab2_Student.CreateCase.Mtutor')) ? 'M' : 'Both';
};

/** True when such a tutor is hard to find at the usual fee. */
export const asksMuch = (request: string): boolean => asksFullTime(request) || request.includes(IN_ENGLISH);
