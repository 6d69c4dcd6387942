import { t } from '@/i18n/Translations';

/** Records hold special requests only as text, so this is how to find them there. */
const FULL_TIME = '全職導師';
const IN_ENGLISH = '全英語';

export const REQUEST_SEPARATOR = ', ';

/** The ready-made requests that the wizard and the form both offer. */
export const commonRequests = (): string[] =>
  ([1, 2, 3, 4, 5, 6, 7, 8, 9] as const).map((n) => t(`Case.temp${n}`));

export const asksFullTime = (request: string): boolean => request.includes(FULL_TIME);

/** What turns a tutor down (希望唔係男導師, 男導師除外) or takes any (女導師都可以), with words that only stretch it (唔使一定). */
const REFUSAL =
  /([不唔勿毋無冇沒非免拒絕禁避止怕驚憎除厭別未]|導師[都亦也均皆](?!要)|\bno\b)[係是會有話說使洗駛用需須必求一定規指強制硬性特登]*/gi;
/** Words with the same characters that turn nobody down. */
const HARMLESS = /唔該|不過|非常|絕對|[特性]別|[怕驚][醜羞生]|可[不唔]可以|有[無冇沒]|[不唔][要好]太/g;

/** A tutor who is asked for, once every refusal is written 不. The 要 of 不要 and 不是要 asks for nobody. */
const ASKED = /(?<!不.{0,2})[要想望][^不\s]*[男女]導師(?!.?不.?擾)/g;

/**
 * The sex that the requests ask for. In each wish the tutor counts who is asked for (唔識數學要女導師, 要女導師不要遲到), or who is
 * named if nothing is refused there. In doubt it is "Both", since tutors read the requests too. Who asks for both would
 * rather have a woman.
 */
export const wantedSex = (requests: string): 'F' | 'M' | 'Both' => {
  const wishes = requests
    .replace(HARMLESS, '')
    .replace(REFUSAL, '不')
    .split(/[,，、;；。\n]|(?<!不.?)優先/)
    .flatMap((wish) => wish.match(ASKED) ?? (wish.includes('不') ? [] : wish));
  const isWanted = (tutor: string) => wishes.some((wish) => wish.includes(tutor));
  if (isWanted(t('Tab2_Student.CreateCase.Ftutor'))) return 'F';
  return isWanted(t('Tab2_Student.CreateCase.Mtutor')) ? 'M' : 'Both';
};

/** True when such a tutor is hard to find at the usual fee. */
export const asksMuch = (request: string): boolean => asksFullTime(request) || request.includes(IN_ENGLISH);
