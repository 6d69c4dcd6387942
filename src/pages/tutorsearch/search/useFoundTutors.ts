import { useState } from 'react';
import { type PagedRows, usePagedList } from '@/components/loading/usePagedList';
import type { SearchCaseParams } from '@/managers/routeParams/tutorsearch';
import { ask, createUniqueID } from '@/net/ask';
import type { ListedTutor } from '@/net/records';
import { requests } from '@/net/requests';
import type { Query } from '../filter/useSearch';
import { searchRequest } from './searchRequest';

/**
 * The tutors who match a query. Only one search runs at a time. If the query changes meanwhile, as while the price
 * slider moves, the latest one follows, and no rows of an earlier one are shown.
 */
export const useFoundTutors = (wanted: Query, params: SearchCaseParams): PagedRows<ListedTutor> => {
  const [query, setQuery] = useState(wanted);
  const list = usePagedList<ListedTutor>({
    key: query,
    enabled: query.time > 0,
    firstPageSize: 20,
    pageSize: 10,
    idOf: ({ ID }) => ID,
    fetch: ({ count, size }) =>
      ask(
        requests.getTutorInfoList({
          ...searchRequest(query.filter, params),
          sorter: query.sorter,
          skip: count,
          recordSize: size,
          UniqueID: createUniqueID(),
        }),
      ),
  });
  if (query === wanted) return list;
  if (list.pending !== 'load') setQuery(wanted);
  return { ...list, rows: [], value: undefined, failed: undefined };
};
