/*
 * Checks where the wizard's price starts and where its slider begins, for a P4 maths case with
 * single facts changed. The expected numbers also rest on the level prices that
 * `PreLoadDataManager` holds.
 */
import { expect, it } from 'vitest';
import { getMinimumPriceValue, levelPrice, type PriceFacts } from './priceRules';

// In the last row, U has no entry in the English table, so the minimum is 60; the full-time extra
// belongs only to the branch for other subjects.
it.each<[Partial<PriceFacts>, number, number]>([
  [{}, 160, 120],
  [{ isFullTime: true }, 160, 180],
  [{ priceSetting: { P4: { individual: 260, group: 200 } } }, 260, 260],
  [{ priceSetting: { P4: { individual: 260, group: 200 } }, isGroup: true }, 200, 260],
  [{ priceSetting: { P4: { individual: 130 } } }, 160, 130],
  [{ priceSetting: { P4: { individual: 260 } }, isGroup: true }, 120, 260],
  [{ priceSetting: { F1: { individual: 150, group: 90 } } }, 160, 120],
  [{ level: 'F5', priceSetting: {} }, 200, 130],
  [{ level: 'F2', subjects: ['english_overall'], priceSetting: { F2: { individual: 300 } } }, 300, 240],
  [{ level: 'U', subjects: ['english_overall'], isFullTime: true }, 220, 60],
])('with %j the wizard starts at %i, and its slider at %i', (facts, start, minimum) => {
  const all: PriceFacts = { level: 'P4', isGroup: false, subjects: ['math'], isFullTime: false, ...facts };
  expect([levelPrice(all), getMinimumPriceValue(all)]).toEqual([start, minimum]);
});
