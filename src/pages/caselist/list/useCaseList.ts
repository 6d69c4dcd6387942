import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { PageRequest } from '@/components/loading/paging';
import type { Load } from '@/components/loading/useLoad';
import { usePagedList } from '@/components/loading/usePagedList';
import { useWhenStale } from '@/components/loading/useWhenStale';
import { useOnFocus } from '@/components/page/useOnFocus';
import { CaseType } from '@/data/caseKinds';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { ask } from '@/net/ask';
import type { ListedCase, TutorRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { serverTime } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { ownValues } from '@/session/ownValues';
import { SearchCaseManager, type TutorFilter } from '@/session/SearchCaseManager';
import { filterOfProfile, searchFields, unfiltered } from './caseSearch';

const AUTO_FILTER = 'autoFilter';
const LISTED_TYPES = [CaseType.ordinary, CaseType.olderFixedCharge, CaseType.fixedCharge, CaseType.manual];

/** Filters that earlier versions saved on the phone. `key` lists the users who have one. */
interface SavedFilters {
  key?: number[];
  [userId: number]: TutorFilter | undefined;
}

const filterInForce = async (): Promise<TutorFilter> => {
  if (SearchCaseManager.filterIsNull()) {
    const id = AppStatusManager.getId() ?? 0;
    const saved = await AsyncStorageManager.get<SavedFilters>('TutorFilter');
    if (saved?.key?.includes(id) && saved[id]) SearchCaseManager.setFilter(saved[id]);
  }
  return SearchCaseManager.getTutorFilter();
};

/** `matched` keeps the students of the first page for the further ones. */
const fetchCases = async ({ last, size }: PageRequest<ListedCase>, matched: RefObject<unknown[]>) => {
  if (!last) {
    const answer = await ask(requests.getMatchedStudent());
    if (answer.kind === 'noConnection') return answer;
    matched.current = (answer.kind === 'done' && answer.value) || [];
  }
  return ask(
    requests.getCaseListTutor({
      ...searchFields(await filterInForce()),
      // Read only now: on a new line the server tells its time before it answers anything else.
      startTime: last?.LastUpdate ?? serverTime(),
      recordSize: size,
      sorter: SearchCaseManager.getSorter(),
      matchedSID: matched.current.length > 0 ? matched.current : undefined,
      caseType: LISTED_TYPES,
    }),
  );
};

/** The open cases that pass the current filter. A tutor's list waits for the profile, which may set the filter. */
export const useCaseList = (profile: Load<TutorRecord | null>) => {
  /** Counts the changes of filter and order. Each change loads a new list. */
  const [edition, setEdition] = useState(AppStatusManager.isUserLogin() ? 0 : 1);
  const [isAutoFilter, setIsAutoFilter] = useState<boolean>();
  /** The filter of the last profile seen, as JSON. */
  const ownFilter = useRef<string>(undefined);
  const matched = useRef<unknown[]>([]);
  const list = usePagedList<ListedCase>({
    fetch: (page) => fetchCases(page, matched),
    firstPageSize: 20,
    pageSize: 10,
    idOf: ({ ID }) => ID,
    key: edition,
    enabled: edition > 0,
  });

  const reloadCaseList = () => {
    markLoaded();
    setEdition((count) => count + 1);
  };
  const markLoaded = useWhenStale(() => edition > 0 && reloadCaseList());
  const markAutoFilter = (isOn: boolean) => {
    ownValues.save(AUTO_FILTER, isOn);
    setIsAutoFilter(isOn);
  };
  const autoFilterCase = (isOn: boolean) => {
    const tutor = isOn && profile.value;
    AnalyticsManager.logEvent(`C_Tutor_${tutor ? 'Enable' : 'Disable'}_Auto_Filter_Case`);
    SearchCaseManager.setFilter(tutor ? filterOfProfile(tutor) : unfiltered());
    reloadCaseList();
    markAutoFilter(isOn);
  };

  useEffect(() => {
    ownValues.get<boolean>(AUTO_FILTER).then((stored) => setIsAutoFilter(Boolean(stored)));
  }, []);

  const followProfile = useEffectEvent((tutor: TutorRecord | null | undefined) => {
    const filter = tutor ? JSON.stringify(filterOfProfile(tutor)) : ownFilter.current;
    const isOverdue = isAutoFilter && filter !== ownFilter.current;
    ownFilter.current = filter;
    const isEmpty = edition === 0 || list.value?.rows.length === 0;
    if (tutor && (isEmpty || isOverdue)) autoFilterCase(Boolean(isAutoFilter));
    else if (edition === 0) reloadCaseList();
  });
  const isReady = isAutoFilter !== undefined && (profile.value !== undefined || Boolean(profile.failed));
  useEffect(() => {
    if (isReady) followProfile(profile.value);
  }, [isReady, profile.value]);

  // If the first load failed, try again when the tutor comes back.
  const isReturning = useRef(false);
  useOnFocus(() => {
    if (isReturning.current && !list.value) list.reload();
    isReturning.current = true;
  });

  return {
    // A pull loads a new list and shows no spinner of its own: after a lost reply, that one would block the next pull.
    list: { ...list, refresh: async () => reloadCaseList() },
    newCaseCount: list.rows[0]?.TotalCount ?? 0,
    isAutoFilter: Boolean(isAutoFilter),
    reloadCaseList,
    autoFilterCase: () => autoFilterCase(!isAutoFilter),
    setDisableAutoFilter: () => markAutoFilter(false),
  };
};
