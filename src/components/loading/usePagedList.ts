/*
 * Joins `useLoader`, which decides when to load, with `pagesOf`, which decides what to ask for.
 * The first load is a `reload`, which with no rows yet asks for one page.
 */
import type { LoaderState } from '@/net/loader';
import { type Pages, type Paging, pagesOf } from './paging';
import type { Load } from './useLoad';
import { type LoadOptions, useLoader } from './useLoader';

export interface PagedRows<Row>
  extends Omit<Load<readonly Row[]>, keyof LoaderState<Row> | 'settled'>,
    LoaderState<Pages<Row>> {
  rows: readonly Row[];
  idOf: Paging<Row>['idOf'];
  loadMore: () => Promise<void>;
}

/**
 * One shared array, so that `rows` keeps its identity between renders while nothing is loaded.
 */
const NONE = [] as const;

/** Loads rows page by page. Show them with `PagedList`. */
export const usePagedList = <Row>(options: Paging<Row> & LoadOptions): PagedRows<Row> => {
  const [state, loader] = useLoader<Pages<Row>>(options, (fresh) => pagesOf(fresh, options).reload());
  const { reload, refresh, loadMore } = pagesOf(loader, options);
  const ifEnabled = (load: () => Promise<void>) => (options.enabled === false ? async () => {} : load);
  return {
    ...state,
    rows: state.value?.rows ?? NONE,
    idOf: options.idOf,
    reload: ifEnabled(reload),
    refresh: ifEnabled(refresh),
    loadMore,
    // The edit sees only the rows; `hasMore` stays as it was.
    update: (edit) => loader.update((pages) => ({ ...pages, rows: edit(pages.rows) })),
  };
};
