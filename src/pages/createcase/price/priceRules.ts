import {
  englishMinimum,
  getTutorPriceFromPriceSetting,
  type PriceSetting,
  priceForSubjects,
} from '@/data/fees';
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
  /** The invited tutor's price for levels that `priceSetting` lacks. */
  openerPrice?: number;
}

export type FeeRange = readonly [low: number, high: number];

export const PRICE_SLIDER = { maximumValue: 1000, step: 10 };
export const LOWEST_PRICE = 60;

const FULL_TIME_EXTRA = 60;
const FIRST_LEVEL = 'K';

const extra = ({ isFullTime }: PriceFacts): number => (isFullTime ? FULL_TIME_EXTRA : 0);

/** What the invited tutor takes for these lessons, as the profile says it; 0 if no tutor with a price is invited. */
const tutorsPrice = ({ priceSetting, openerPrice, level, isGroup, subjects }: PriceFacts): number =>
  priceSetting || openerPrice
    ? priceForSubjects(
        getTutorPriceFromPriceSetting(priceSetting ?? {}, level, openerPrice || undefined, isGroup),
        level,
        subjects,
      )
    : 0;

/** The lowest value of every price slider. */
export const getMinimumPriceValue = (facts: PriceFacts): number => {
  const { level, isGroup, subjects } = facts;
  const english = englishMinimum(level, subjects);
  return english === undefined
    ? Math.max(tutorsPrice(facts), PreLoadDataManager.getLevelMinPrice(level, !isGroup)) + extra(facts)
    : Math.max(tutorsPrice(facts), english);
};

/** The lowest price that suits the invited tutor; 0 when no tutor with a price is invited. */
export const invitedTutorsPrice = (facts: PriceFacts): number =>
  facts.priceSetting || facts.openerPrice ? getMinimumPriceValue(facts) : 0;

/** The lower end of the range suggested for the level. */
const levelPrice = ({ level, isGroup, subjects }: PriceFacts): number =>
  PreLoadDataManager.getLevelDefaultPrice(level || FIRST_LEVEL, !isGroup, subjects);

/** The wizard's first price: what the invited tutor takes, or else what is usual for the level. */
export const startingPrice = (facts: PriceFacts): number => invitedTutorsPrice(facts) || levelPrice(facts);

/** The form's first price. */
export const getDefaultPriceValue = (facts: PriceFacts): number =>
  invitedTutorsPrice(facts) ||
  (englishMinimum(facts.level, facts.subjects) ?? levelPrice(facts) + extra(facts));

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
