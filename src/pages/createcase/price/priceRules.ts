import { englishSurcharge, type PriceSetting } from '@/data/fees';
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
  /** The invited tutor's expected fee. Only the form sets it. */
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

const englishMinimum = ({ subjects, level }: PriceFacts): number | undefined =>
  subjects.includes('english_overall')
    ? (ENGLISH_OVERALL_MIN_PRICE.find(([levels]) => levels.includes(level))?.[1] ?? LOWEST_PRICE)
    : undefined;

const extra = ({ isFullTime }: PriceFacts): number => (isFullTime ? FULL_TIME_EXTRA : 0);

/** The tutor's price for the level. Without one, the lowest of `openerPrice` and the tutor's prices, or 0. */
const getTutorPrice = ({ priceSetting, level, isGroup, openerPrice = 0 }: PriceFacts): number => {
  const prices = Object.values(priceSetting ?? {}).flatMap((pair) => [pair?.individual, pair?.group]);
  const own = priceSetting?.[level];
  return (
    (isGroup && own?.group) ||
    own?.individual ||
    Math.min(openerPrice, ...prices.map((price) => price || Infinity))
  );
};

const englishPrice = (facts: PriceFacts): number => {
  const price = getTutorPrice(facts);
  return price > 0 ? price + englishSurcharge(facts.subjects) : price;
};

/** The lowest value of every price slider. */
export const getMinimumPriceValue = (facts: PriceFacts): number => {
  const english = englishMinimum(facts);
  return english === undefined
    ? Math.max(getTutorPrice(facts), PreLoadDataManager.getLevelMinPrice(facts.level, !facts.isGroup)) +
        extra(facts)
    : Math.max(englishPrice(facts), english);
};

/** The lowest price that suits the invited tutor; 0 when no tutor with a price is invited. */
export const invitedTutorsPrice = (facts: PriceFacts): number =>
  facts.priceSetting || facts.openerPrice ? getMinimumPriceValue(facts) : 0;

/** The lower end of the range suggested for the level. */
export const levelPrice = ({ level, isGroup, subjects }: PriceFacts): number =>
  PreLoadDataManager.getLevelDefaultPrice(level || FIRST_LEVEL, !isGroup, subjects);

/** The wizard's first price. */
export const startingPrice = (facts: PriceFacts): number =>
  Math.max(levelPrice(facts), invitedTutorsPrice(facts));

/** The form's first price. */
export const getDefaultPriceValue = (facts: PriceFacts): number =>
  Math.max(englishMinimum(facts) ?? levelPrice(facts) + extra(facts), invitedTutorsPrice(facts));

/** If the table for English lacks the level, the main table's row is used. */
export const suggestedRange = ({ level, isGroup, subjects }: PriceFacts, examType: string): FeeRange => {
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
  return rangeOf(row, subjects) ?? rangeOf(row) ?? rangeOf('other') ?? [LOWEST_PRICE, LOWEST_PRICE];
};

/** Raises the lower end to the minimum. A range that is entirely below the minimum keeps its width. */
export const raiseRange = ([low, high]: FeeRange, minimum: number): FeeRange =>
  low >= minimum ? [low, high] : [minimum, high > minimum ? high : high - low + minimum];
