/*
 * Checks the price table from teaching levels to saved prices: which rows the levels give, how a
 * price moves by steps, and what is saved or reset. Expected amounts such as 100 and 140 come from
 * the preloaded level data, so they change with it.
 */
import { expect, it } from 'vitest';
import {
  editorPriceGroups,
  getCorrectTeachYear,
  getFormattedPriceGroup,
  generatedDisplayPriceGroupList as groupsOf,
  isCheckDefault,
  minusLevelPrice,
  plusLevelPrice,
  priceChoices,
  priceKeys,
  resetToSuggestedPrice,
} from './prices';

// Rows follow the table's own order, whatever the order of the tags; repeated and unknown tags add
// nothing. In the editor U and ADULT join the local group, so they come before PG even when no
// local level is chosen.
it.each([
  [['f4-f6', 'k', 'k', 'unknown'], 'K F4 F5 F6', 'K F4 F5 F6'],
  [
    ['langauge', 'undergraduate', 'ielts', 'k'],
    'K ielts U ADULT primary intermediate advanced',
    'K U ADULT primary intermediate advanced',
  ],
  [['undergraduate', 'international_k'], 'PG I0 U ADULT', 'U ADULT PG I0'],
])('prices the levels %j as %s, and in the editor as %s', (tags, table, editor) => {
  expect(priceKeys(groupsOf(tags)).join(' ')).toBe(table);
  expect(priceKeys(editorPriceGroups(tags)).join(' ')).toBe(editor);
});

// The rows are PG and I0, then 6, 3 and 4 years: 15.
it('reads the old international level as all four', () => {
  expect(getCorrectTeachYear(['international', 'international_k'])).toHaveLength(4);
  expect(priceKeys(groupsOf(getCorrectTeachYear(['international'])))).toHaveLength(15);
});

// Each direction checks its own limit only. From 100, 95 is below the minimum; from 600, 605 is
// above the cap; 700 can still go down to 695 but not up.
it.each([
  [100, 100, 105],
  [600, 595, 600],
  [700, 695, 700],
])('steps from %i down to %i and up to %i', (individual, lower, higher) => {
  const prices = { K: { individual, group: 90 } };
  expect(minusLevelPrice(prices, 'K', 'individual')).toEqual({ K: { individual: lower, group: 90 } });
  expect(plusLevelPrice(prices, 'K', 'individual')).toEqual({ K: { individual: higher, group: 90 } });
});

// From 100 to 600 in steps of 5 makes 500 / 5 + 1 = 101 choices.
it('offers every step from the minimum to the cap', () => {
  const choices = priceChoices('K', 'individual');
  expect([choices.length, choices[0], choices.at(-1)]).toEqual([101, 100, 600]);
});

// A price of 0 counts as not set, so P1 gets 140, while 333 stays although it is off the steps. F1
// is dropped, as its level isn't chosen.
it('saves every row of the chosen levels, keeping set prices and filling in the others', () => {
  const saved = getFormattedPriceGroup(
    { P2: { individual: 333 }, P1: { individual: 0 }, F1: { group: 5 } },
    groupsOf(['primary']),
  );
  expect(Object.keys(saved)).toEqual(['P1', 'P2', 'P3', 'P4', 'P5', 'P6']);
  expect([saved.P1?.individual, saved.P2?.individual]).toEqual([140, 333]);
  expect(Object.values(saved).every(({ group = 0 }) => group > 0)).toBe(true);
});

it('resets the prices that are set, and no others', () => {
  const prices = { P1: { individual: 333, group: 0 } };
  expect(resetToSuggestedPrice(prices)).toEqual({ P1: { individual: 140, group: 0 } });
  // `prices` is checked after a reset, so false also shows that the reset left its input
  // unchanged.
  expect([prices, resetToSuggestedPrice(prices)].map(isCheckDefault)).toEqual([false, true]);
});
