import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { SearchCaseParams } from '@/managers/routeParams/tutorsearch';
import { now } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { SearchCaseManager, type SorterEntry } from '@/session/SearchCaseManager';
import { getSubjectMode, readLevel } from '../subjectKinds';
import { defaultAreas } from './defaultAreas';
import { savedFilter } from './savedFilter';
import { emptyFilter, type SearchFilter, withFittingLevel, withOwnLevel, withSubjects } from './searchFilter';
import { DEFAULT_ORDER, type SortOrder, sorterOf } from './sortOrders';

/** One search by the student. */
export interface Query {
  filter: SearchFilter;
  order: SortOrder;
  sorter: SorterEntry[];
  /** When the search was started; 0 while the first filter is still being completed. */
  time: number;
}

/** Filter and order of a search page. Every change goes through here: it is saved and starts a new search. */
export const useSearch = ({
  passSubjectId,
  examType = null,
  otherValue = null,
  level,
  tutorType,
  IDList,
}: SearchCaseParams) => {
  const isPremium = tutorType === 1;
  const [isGateOpen, setIsGateOpen] = useState(false);
  const [query, setQuery] = useState<Query>(() => ({
    filter: withSubjects(
      { ...emptyFilter(), examType, otherValue, level: level ? [level] : undefined },
      passSubjectId,
    ),
    order: DEFAULT_ORDER,
    sorter: sorterOf(DEFAULT_ORDER),
    time: 0,
  }));
  const [openedLevel] = useState(query.filter.subject.length === 0 ? query.filter.level : undefined);
  /**
   * As long as no subject is chosen, a search that was opened for a level alone, as from a case with a typed subject,
   * takes that for the student's own.
   */
  const ownLevel = ({ subject }: SearchFilter) =>
    readLevel((subject.length === 0 && openedLevel) || AppStatusManager.getStudentLevel());
  const search = (change: Partial<Query>) => setQuery((last) => ({ ...last, ...change, time: now() }));

  useEffect(() => {
    SearchCaseManager.setFilter(query.filter);
    SearchCaseManager.setSorter(query.sorter);
  }, [query]);

  const showStudentLevelSelector = () => {
    if (isPremium) AnalyticsManager.logEvent('C_Student_PremiumSearch_Filter_Subject');
    setIsGateOpen(true);
  };

  const saveFilter = (incoming: SearchFilter) => {
    const filter = withOwnLevel(incoming, ownLevel(incoming));
    savedFilter.save(filter);
    search({ filter });
  };

  const wasAsked = useRef(false);
  /**
   * Makes the level suit the subject. If there is none then, the student is asked for subject and level. The premium
   * search goes on without an answer, and asks only once.
   */
  const takeFitting = (incoming: SearchFilter, take: (filter: SearchFilter) => void) => {
    const filter = withFittingLevel(incoming, ownLevel(incoming));
    take(filter);
    if (filter.level || (isPremium && wasAsked.current)) return;
    wasAsked.current = true;
    showStudentLevelSelector();
  };
  const setFilter = (incoming: SearchFilter) => {
    AnalyticsManager.logEvent('C_Student_SearchTutor_Filter');
    takeFitting(incoming, saveFilter);
  };

  const addAreas = useEffectEvent((location: string[]) => {
    const { filter, time } = query;
    const isAddition = location.length > 0 && filter.location.length === 0;
    if (time === 0 || isAddition) setFilter({ ...filter, location });
  });
  const start = useEffectEvent(() => {
    const { filter } = query;
    const saved = filter.subject.length === 0 && !filter.level && savedFilter.read();
    if (saved) return search({ filter: withOwnLevel(saved, ownLevel(saved)) });
    const isLocal = filter.subject.length > 0 && getSubjectMode(filter.subject, filter.examType) === 'local';
    if (isLocal && AppStatusManager.isUserLogin() && !isPremium && !IDList) defaultAreas().then(addAreas);
    else setFilter(filter);
  });
  useEffect(() => {
    start();
  }, []);

  return {
    query,
    filter: query.filter,
    isPremium,
    setFilter,
    saveFilter,
    /** An order chosen before the first search is ready goes out with it. */
    sortBy: (order: SortOrder, areas?: readonly string[]) =>
      setQuery((last) => ({ ...last, order, sorter: sorterOf(order, areas), time: last.time && now() })),
    isGateOpen,
    showStudentLevelSelector,
    closeGate: () => setIsGateOpen(false),
  };
};

export type Search = ReturnType<typeof useSearch>;
