import type { Loader } from '@/net/loader';
import { mapResult, type Result } from '@/net/results';

export interface PageRequest<Row> {
  /** The last row so far; the server continues after it. Undefined for the first page. */
  last: Row | undefined;
  /** The number of rows so far. */
  count: number;
  size: number;
}

export interface Paging<Row> {
  fetch: (page: PageRequest<Row>) => Promise<Result<readonly Row[]>>;
  /** A page with fewer rows is the last one. */
  pageSize: number;
  firstPageSize?: number;
  /** Rows with the same id are shown once. */
  idOf: (row: Row) => string | number;
}

export interface Pages<Row> {
  rows: readonly Row[];
  hasMore: boolean;
}

const withNextPage = async <Row>(paging: Paging<Row>, held: readonly Row[]): Promise<Result<Pages<Row>>> => {
  const { fetch, idOf, pageSize, firstPageSize = pageSize } = paging;
  const size = held.length === 0 ? firstPageSize : pageSize;
  return mapResult(await fetch({ last: held.at(-1), count: held.length, size }), (page) => {
    const rows = [...new Map([...held, ...page].map((row) => [idOf(row), row])).values()];
    return { rows, hasMore: page.length >= size && rows.length > held.length };
  });
};

/** The functions that load a list's rows. */
export const pagesOf = <Row>(loader: Loader<Pages<Row>>, paging: Paging<Row>) => ({
  /** Starts again with the first page. */
  refresh: (): Promise<void> => loader.run('pull', () => withNextPage(paging, [])),

  /** Loads as many rows as there are now, so that the user keeps the place in the list. */
  reload: (): Promise<void> =>
    loader.run('load', async (isWanted) => {
      const count = loader.getState().value?.rows.length ?? 0;
      let result = await withNextPage(paging, []);
      while (isWanted() && result.kind === 'done' && result.value.hasMore && result.value.rows.length < count)
        result = await withNextPage(paging, result.value.rows);
      return result;
    }),

  async loadMore(): Promise<void> {
    const { value, pending } = loader.getState();
    if (value?.hasMore && !pending) await loader.run('more', () => withNextPage(paging, value.rows));
  },
});
