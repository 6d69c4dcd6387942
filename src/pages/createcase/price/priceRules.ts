import { type PriceSetting, pricesIn } from '@/data/fees';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';

/** Everything that a case's fee depends on. */
export interface PriceFacts {
  /** "" until it is chosen. */
  level: string;
  isGroup: boolean;
  subjects: readonly string[];
  isFullTime: boolean;
  /** The prices of the invited tutor. */
  priceSetting?: PriceSetting | null;
  /** The invited tutor's price as the page before has named it. Only the form takes one. */
  openerPrice?: number;
}

export type FeeRange = readonly [low: number, high: number];

export const PRICE_SLIDER = { maximumValue: 1000, step: 10 };
export const LOWEST_PRICE = 60;

const FULL_TIME_EXTRA = 60;
const FIRST_LEVEL = 'K';

const ENGLISH_OVERALL_MIN_PRICE: [levels: string[], price: number][] = [
  [['K', 'P1', 'P2', 'P3'], 170],
  [['P4', 'P5', 'P6'], 230],
  [['F1', 'F2', 'F3'], 240],
  [['F4', 'F5', 'F6'], 220],
];

/** The least that English costs; undefined for other subjects. */
const englishMinimum = ({ subjects, level }: PriceFacts): number | undefined =>
  subjects.includes('english_overall')
    ? (ENGLISH_OVERALL_MIN_PRICE.find(([levels]) => levels.includes(level))?.[1] ?? LOWEST_PRICE)
    : undefined;

const extra = ({ isFullTime }: PriceFacts): number => (isFullTime ? FULL_TIME_EXTRA : 0);

/** What the invited tutor asks for the level, one-to-one or in a group; 0 without such a price. */
const askedPrice = ({ priceSetting, level, isGroup }: PriceFacts): number =>
  priceSetting?.[level]?.[isGroup ? 'group' : 'individual'] || 0;

/** The invited tutor's price for the level. Without one, the lowest of `openerPrice` and the tutor's prices, or 0. */
const getTutorPrice = ({ priceSetting, level, openerPrice = 0 }: PriceFacts): number =>
  priceSetting?.[level]?.individual || Math.min(openerPrice, ...pricesIn(priceSetting));

/** The lowest value of every price slider. */
export const getMinimumPriceValue = (facts: PriceFacts): number =>
  englishMinimum(facts) ??
  Math.max(getTutorPrice(facts), PreLoadDataManager.getLevelMinPrice(facts.level, !facts.isGroup)) +
    extra(facts);

/** The usual price of the level, or what the invited tutor asks if that is more. The wizard starts at it. */
export const levelPrice = (facts: PriceFacts): number =>
  Math.max(
    askedPrice(facts),
    PreLoadDataManager.getLevelDefaultPrice(facts.level || FIRST_LEVEL, !facts.isGroup, facts.subjects),
  );

/** The form's first price, unless the page before has named one. */
export const getDefaultPriceValue = (facts: PriceFacts): number =>
  Math.max(askedPrice(facts), englishMinimum(facts) ?? levelPrice(facts) + extra(facts));

/** If the table for English lacks the level, the main table's row is used. */
export const suggestedRange = (facts: PriceFacts, examType: string): FeeRange => {
  const { level, isGroup, subjects } = facts;
  const rangeOf = (row: string, table?: readonly string[]) =>
    PreLoadDataManager.getFlexibleSalary(
      row,
      'default',
      isGroup,
      examType ? 'international' : null,
      null,
      table,
    );
  const row = level || FIRST_LEVEL;
  const usual = rangeOf(row, subjects) ?? rangeOf(row) ?? rangeOf('other') ?? [LOWEST_PRICE, LOWEST_PRICE];
  return raiseRange(usual, askedPrice(facts));
};

/** Raises the lower end to the minimum. A range that is entirely below the minimum keeps its width. */
export const raiseRange = ([low, high]: FeeRange, minimum: number): FeeRange =>
  low >= minimum ? [low, high] : [minimum, high > minimum ? high : high - low + minimum];
