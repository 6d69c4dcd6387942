import type { Result } from '@/net/results';

/** What the server gives when no size is asked for. */
export const SALARIES_A_PAGE = 10;

interface Dated {
  CreateDate: number;
}

/**
 * Where the list goes on after a page. The server gives what is older than a date, and salaries of one run share
 * theirs, so the page's last date is asked for once more, by the one before it.
 */
export const cursorAfter = (page: readonly Dated[]): number | undefined => {
  const last = page.at(-1)?.CreateDate;
  return page.findLast(({ CreateDate }) => CreateDate !== last)?.CreateDate ?? last;
};

/** No cursor leads into the middle of a date, so a page that one date fills is asked for again, twice as long. */
export const loadPastOneDate = async <Salary extends Dated>(
  load: (Size?: number) => Promise<Result<Salary[]>>,
  Size?: number,
): Promise<Result<Salary[]>> => {
  const page = await load(Size);
  if (page.kind !== 'done' || page.value.length < (Size ?? SALARIES_A_PAGE)) return page;
  const isOfOneDate = page.value[0]?.CreateDate === page.value.at(-1)?.CreateDate;
  return isOfOneDate ? loadPastOneDate(load, 2 * page.value.length) : page;
};
