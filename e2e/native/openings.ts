import { studentTabs } from '@/app/tabs/studentTabs';
import { guestTutorTabs, tutorTabs } from '@/app/tabs/tutorTabs';
import { rootRoutes } from '@/managers/rootRoutes';
import { tutorTabsRoute } from '@/managers/targets';
import type { UserType } from '@/session/types';
import { sampleParams } from './sampleParams';

/** A page, and the route of the root stack that shows it. */
export interface Opening {
  page: string;
  tab?: string;
  name: string;
  params?: object;
}

/** The start has shown these; the navigators come with their tabs. */
const NO_PAGES = /^(LoadingPage|StartPage|(After|Before)Login\w+Main)$/;

/** Every page that a logged-in user can be on; for a guest, the first page of each tab. */
export const openingsFor = (role: UserType, isLoggedIn: boolean): Opening[] => {
  const samples: Record<string, object | undefined> = sampleParams(role);
  const { tabs } = role === 'STUDENT' ? studentTabs : isLoggedIn ? tutorTabs : guestTutorTabs;
  const inTabs = tabs.flatMap(({ route: tab, stack }) =>
    (isLoggedIn ? stack : stack.slice(0, 1)).map((page) => ({
      page,
      tab,
      name: role === 'TUTOR' ? tutorTabsRoute() : 'AfterLoginStudentMain',
      params: { screen: tab, params: { screen: page, params: samples[page] } },
    })),
  );
  const onRoot = Object.keys(rootRoutes)
    .filter((page) => isLoggedIn && !NO_PAGES.test(page))
    .map((page) => ({ page, name: page, params: samples[page] }));
  return [...inTabs, ...onRoot];
};
