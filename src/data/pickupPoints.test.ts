/*
 * Stubs fetch to check that an answer with both lists is returned unchanged, and that three kinds
 * of failure give undefined where an error might have been thrown.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { loadPickupPoints } from './pickupPoints';

afterEach(() => vi.unstubAllGlobals());

it('loads the current table', async () => {
  // An empty locker list still counts as a table.
  const current = { stations: [{ id: 0, name: '香港島', districts: [] }], lockers: [] };
  vi.stubGlobal('fetch', async () => Response.json(current));
  expect(await loadPickupPoints()).toEqual(current);
});

it.each([
  ['no connection', () => Promise.reject(new TypeError('offline'))],
  ['a page in place of the table', async () => new Response('<html>')],
  ['an error in place of the table', async () => Response.json({ error: 'busy' }, { status: 503 })],
])('has no table after %s', async (_, answer) => {
  vi.stubGlobal('fetch', answer);
  expect(await loadPickupPoints()).toBeUndefined();
});
