/*
 * Checks that paging by date loses no salary when many share a date, using an in-memory list in
 * place of the server.
 */
import { expect, it, vi } from 'vitest';
import { done } from '@/net/results';
import { cursorAfter, loadPastOneDate, SALARIES_A_PAGE } from './salaryCursor';

/** Salaries, newest first. Each number in `runs` says how many have the same date. */
const salariesOf = (runs: number[]) =>
  runs.flatMap((count, age) => Array.from({ length: count }, () => ({ CreateDate: 100 - age })));

// With [3, 25, 19, 1], the first page ends within the 25, so the cursor is 100. The next page
// holds one date only and grows from 10 to 20 to 40 rows.
it.each([[[4, 4, 4]], [[9, 2, 1]], [[1, 9, 9, 3]], [[10, 1]], [[11]], [[3, 25, 19, 1]]])(
  'the pages reach every salary of runs of %j',
  async (runs) => {
    const salaries = salariesOf(runs);
    // Holds the objects themselves, so a salary that comes twice counts once.
    const listed = new Set<object>();
    const listBefore = async (date = Number.POSITIVE_INFINITY) => {
      const older = salaries.filter(({ CreateDate }) => CreateDate < date);
      const page = await loadPastOneDate(async (Size = SALARIES_A_PAGE) => done(older.slice(0, Size)));
      const rows = page.kind === 'done' ? page.value : [];
      for (const row of rows) listed.add(row);
      if (rows.length >= SALARIES_A_PAGE) await listBefore(cursorAfter(rows));
    };
    await listBefore();
    expect([...listed]).toEqual(salaries);
  },
);

it('a server that knows no sizes is not asked for ever', async () => {
  const page = done(salariesOf([SALARIES_A_PAGE]));
  // There is no third answer: another call would give undefined and fail the test. The second page
  // has 10 rows, fewer than the 20 asked for, which ends the loop.
  const load = vi.fn().mockResolvedValueOnce(page).mockResolvedValueOnce(page);
  expect(await loadPastOneDate(load)).toBe(page);
});
