import { type Tab, tabRoutes } from '@/managers/tabRoutes';
import type { CaseDraft } from '@/net/records';
import { type Exceptions, pages, type Row, type Visitor } from './pages';
import type { Samples } from './samples';

export const visitors = {
  student: { role: 'STUDENT', isGuest: false, tabs: 'AfterLoginStudentMain', home: 'StudentSubjectHome' },
  guestStudent: { role: 'STUDENT', isGuest: true, tabs: 'AfterLoginStudentMain', home: 'StudentSubjectHome' },
  tutor: { role: 'TUTOR', isGuest: false, tabs: 'AfterLoginTutorMain', home: 'CaseList' },
  guestTutor: { role: 'TUTOR', isGuest: true, tabs: 'BeforeLoginTutorMain', home: 'CaseList' },
} as const;

/** One row of the table `pages`, for one visitor. */
export interface Opening extends Exceptions {
  /** The route, and `as` of the row. */
  name: string;
  route: string;
  visitor: Visitor;
  /** The tab that contains the page, or above which it opens. */
  tab: Tab;
  /** True if the page is the first one of its tab. */
  isTabStart: boolean;
  draft?: CaseDraft;
  /** The route of the root stack that shows the page. */
  onRoot: { name: string; params?: object };
}

const stacks = { ...tabRoutes.AfterLoginTutorMain, ...tabRoutes.AfterLoginStudentMain };

export const startOf = (tab: Tab): string => stacks[tab][0];

/** All pages that a visitor can open, in the order of the table. */
export const openingsFor = (visitor: Visitor, samples: Samples): Opening[] =>
  Object.entries<Row | Row[]>(pages).flatMap(([route, rows]) =>
    [rows]
      .flat()
      .filter(({ who }) => who.includes(visitor))
      .map(({ who: _who, as, tab, needsDraft, params: given, ...exceptions }) => {
        const { tabs, home } = visitors[visitor];
        const params = typeof given === 'function' ? given(samples) : given;
        const isTabStart = tab !== undefined && startOf(tab) === route;
        return {
          ...exceptions,
          draft: needsDraft && samples.draft,
          ...{ name: as ? `${route} (${as})` : route, route, visitor, tab: tab ?? home, isTabStart },
          onRoot: tab
            ? { name: tabs, params: { screen: tab, params: { screen: route, params, initial: isTabStart } } }
            : { name: route, params },
        };
      }),
  );
