import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import type { PricePair, PriceSetting } from '@/net/records';
import { numbered } from '@/tools/lists';

const STEP = 5;
const CAP = 600;

export type PriceField = keyof PricePair;

export const PRICE_FIELDS: readonly PriceField[] = ['individual', 'group'];

export interface PriceGroupEntry {
  id: 'Local' | 'Intl' | 'ielts' | 'Other' | 'MusicInstrument' | 'Language';
  /** The levels in this group. IELTS has none, as its prices are on the line of the group itself. */
  list: readonly string[];
}

const INTERNATIONAL = {
  international_k: ['PG', 'I0'],
  international_primary: numbered('I', 1, 6),
  international_jhs: numbered('I', 7, 9),
  international_hs: numbered('I', 10, 13),
};

/** The groups in the order of the table, with the levels that each teaching level adds. */
const GROUPS: readonly [PriceGroupEntry['id'], Record<string, readonly string[]>][] = [
  [
    'Local',
    { k: ['K'], primary: numbered('P', 1, 6), 'f1-f3': numbered('F', 1, 3), 'f4-f6': numbered('F', 4, 6) },
  ],
  ['Intl', INTERNATIONAL],
  ['ielts', { ielts: [] }],
  ['Other', { undergraduate: ['U', 'ADULT'] }],
  ['MusicInstrument', { music_instrument: ['none', ...numbered('L', 1, 8), 'L8above'] }],
  ['Language', { langauge: ['primary', 'intermediate', 'advanced'] }],
];

/**
 * The tutor's teaching levels. Older records have a single one for all four international levels, and some have no
 * list.
 */
export const getCorrectTeachYear = (stored?: readonly string[]): readonly string[] => {
  const tags = Array.isArray(stored) ? stored : [];
  return tags.includes('international')
    ? [...new Set([...tags.filter((tag) => tag !== 'international'), ...Object.keys(INTERNATIONAL)])]
    : tags;
};

export const generatedDisplayPriceGroupList = (tags: readonly string[]): PriceGroupEntry[] =>
  GROUPS.flatMap(([id, rowsByTag]) => {
    const chosen = Object.entries(rowsByTag).filter(([tag]) => tags.includes(tag));
    return chosen.length > 0 ? [{ id, list: chosen.flatMap(([, rows]) => rows) }] : [];
  });

/** The groups in the profile editor: adults are at the end of the local group, and IELTS is left out. */
export const editorPriceGroups = (tags: readonly string[]): PriceGroupEntry[] => {
  const groups = generatedDisplayPriceGroupList(tags).filter(({ id }) => id !== 'ielts');
  const isLocal = ({ id }: PriceGroupEntry) => id === 'Local' || id === 'Other';
  const list = groups.filter(isLocal).flatMap((group) => group.list);
  const others = groups.filter((group) => !isLocal(group));
  return list.length > 0 ? [{ id: 'Local', list }, ...others] : others;
};

/** The keys of these groups' prices in a `PriceSetting`. */
export const priceKeys = (groups: readonly PriceGroupEntry[]): string[] =>
  groups.flatMap(({ id, list }) => (id === 'ielts' ? id : list));

export const priceGroupLabel = ({ id }: PriceGroupEntry): string =>
  id === 'ielts' ? 'IELTS' : t(`Tab4_Tutor.TutorPriceSettingPage.group_${id === 'Intl' ? 'INTL' : id}`);

export const getStudentLevelLabel = (level: string): string => {
  if (level === 'K') return t('Tab4_Tutor.TutorPriceSettingPage.level_K');
  const year = /^I([1-9]\d?)$/.exec(level)?.[1];
  return year
    ? t('Tab4_Tutor.TutorPriceSettingPage.level_I', { year })
    : PreLoadDataManager.getStudentLevel(level);
};

const defaultPrice = (level: string, field: PriceField): number =>
  PreLoadDataManager.getLevelDefaultPrice(level, field === 'individual');

const minimumPrice = (level: string, field: PriceField): number =>
  PreLoadDataManager.getLevelMinPrice(level, field === 'individual');

/** The price for a level; if none is set, the level's default. */
export const getSpecificStudentLevelPrice = (
  prices: PriceSetting,
  level: string,
  field: PriceField,
): number => prices[level]?.[field] || defaultPrice(level, field);

export const withPrice = (
  prices: PriceSetting,
  level: string,
  field: PriceField,
  price: number,
): PriceSetting => ({
  ...prices,
  [level]: { ...prices[level], [field]: price },
});

/** Lowers a price by a step, unless that would be below the level's minimum. */
export const minusLevelPrice = (prices: PriceSetting, level: string, field: PriceField): PriceSetting => {
  const price = getSpecificStudentLevelPrice(prices, level, field) - STEP;
  return price >= minimumPrice(level, field) ? withPrice(prices, level, field, price) : prices;
};

/** Raises a price by a step, unless that would be above the cap. */
export const plusLevelPrice = (prices: PriceSetting, level: string, field: PriceField): PriceSetting => {
  const price = getSpecificStudentLevelPrice(prices, level, field) + STEP;
  return price <= CAP ? withPrice(prices, level, field, price) : prices;
};

export const priceChoices = (level: string, field: PriceField): number[] => {
  const minimum = minimumPrice(level, field);
  return Array.from({ length: Math.floor((CAP - minimum) / STEP) + 1 }, (_, steps) => minimum + steps * STEP);
};

/**
 * The prices of exactly these groups; missing ones are the defaults. Spread the result over the old prices to keep
 * those of other levels. With empty `prices` it returns the suggested ones.
 */
export const getFormattedPriceGroup = (
  prices: PriceSetting,
  groups: readonly PriceGroupEntry[],
  fields = PRICE_FIELDS,
): PriceSetting =>
  Object.fromEntries(
    priceKeys(groups).map((level) => [
      level,
      Object.fromEntries(fields.map((field) => [field, getSpecificStudentLevelPrice(prices, level, field)])),
    ]),
  );

const setPrices = (prices: PriceSetting) =>
  Object.entries(prices).flatMap(([level, pair]) =>
    PRICE_FIELDS.filter((field) => pair?.[field]).map((field) => ({ level, field, price: pair[field] })),
  );

/** True if all prices that are set are the suggested ones, even those that aren't shown. */
export const isCheckDefault = (prices: PriceSetting): boolean =>
  setPrices(prices).every(({ level, field, price }) => price === defaultPrice(level, field));

export const resetToSuggestedPrice = (prices: PriceSetting): PriceSetting =>
  setPrices(prices).reduce(
    (all, { level, field }) => withPrice(all, level, field, defaultPrice(level, field)),
    prices,
  );
