/*
 * Checks the lowest fee and the opening offer of several requests in one table. The course
 * minimums come from preloaded data, so they are compared with each other instead of with fixed
 * amounts.
 */
import { expect, test } from 'vitest';
import type { SomeCase } from '@/marketplace/case/caseRules';
import { firstOffer, getMinimumPriceValue } from './offer';

// The first row offers 50 for P4, under the minimum of 90, and must still start at 50.
test.each<[SomeCase, number, number]>([
  [{ Level: 'P4', Price: 50 }, 90, 50],
  [{ Level: 'F4', TutorialMode2: 1, Price: 0, PriceRange: [120, 160] }, 90, 120],
  [{ ChargeMode: 'flexible', Price: 190, PriceRange: [340, 460] }, 60, 340],
  [{ Level: 'unheard of' }, 60, 60],
  [{ TutorialMode2: 1, Price: 0 }, 50, 50],
])('%o has the minimum %d and starts at %d', (request, minimum, first) =>
  expect([getMinimumPriceValue(request), firstOffer(request)]).toEqual([minimum, first]),
);

test('a course in an international exam is priced outside the local levels', () => {
  const minimum = (more: SomeCase) => getMinimumPriceValue({ CaseType: 1, ...more });
  expect(minimum({})).toBe(minimum({ Level: 'K' }));
  expect(minimum({ Level: 'F3', ExamType: 'IB' })).toBe(minimum({ Level: 'other' }));
});
