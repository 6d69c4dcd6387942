/**
 * Where the list goes on after a page. The server gives what is older than a date, and salaries of one run share
 * theirs, so the page's last date is asked for once more, by the one before it.
 */
export const cursorAfter = (page: readonly { CreateDate: number }[]): number | undefined => {
  const last = page.at(-1)?.CreateDate;
  return page.findLast(({ CreateDate }) => CreateDate !== last)?.CreateDate ?? last;
};
