import type { Result } from '@/net/results';

/** The size of the server's pages, unless a request asks for another. */
export const SALARIES_A_PAGE = 10;

interface Dated {
  CreateDate: number;
}

/**
 * The date from which the next page is loaded. The server returns what is older than it, but many salaries can have
 * the same date. So this is the date before the page's last one, whose salaries then come again.
 */
export const cursorAfter = (page: readonly Dated[]): number | undefined => {
  const last = page.at(-1)?.CreateDate;
  return page.findLast(({ CreateDate }) => CreateDate !== last)?.CreateDate ?? last;
};

/** Loads a page. If one date fills it, loads it again at twice the size: no cursor can continue within a date. */
export const loadPastOneDate = async <Salary extends Dated>(
  load: (Size?: number) => Promise<Result<Salary[]>>,
  Size?: number,
): Promise<Result<Salary[]>> => {
  const page = await load(Size);
  if (page.kind !== 'done' || page.value.length < (Size ?? SALARIES_A_PAGE)) return page;
  const isOfOneDate = page.value[0]?.CreateDate === page.value.at(-1)?.CreateDate;
  return isOfOneDate ? loadPastOneDate(load, 2 * page.value.length) : page;
};
