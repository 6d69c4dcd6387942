/*
 * Describes the tabs of students as plain data, in the order in which the bar shows them.
 * `AppStudent` first drops the rows whose `isShown` returns false, then `TabNavigator` builds a
 * stack for each remaining row, all of them at once. `TabBar` reads the label, icon and press
 * settings from the same rows.
 */
import { tabRoutes } from '@/managers/tabRoutes';
import { StoreActions } from '@/net/store';
import { WebSocketManager } from '@/net/WebSocketManager';
import { AppStatusManager } from '@/session/AppStatusManager';
import { NavigationTabIconBadgeChatRoom, NavigationTabIconBadgeLiveCourse } from './badges';
import type { TabsDescription } from './description';
import { studentTabIcon } from './tabIcon';

/**
 * Each row below takes its `stack` from here under the same key as its `route`, so the two have to
 * be changed together.
 */
const stacks = tabRoutes.AfterLoginStudentMain;

/** For students and for guests. */
export const studentTabs: TabsDescription = {
  pagesWithBar: [
    'StudentSubjectHome',
    'LearningPageNew',
    'ChatRoomHistory',
    'StudentAccountSummary',
    'StudentResourceHome',
    'StudentLiveTutorialListPage',
  ],
  buildsAllStacks: true,
  isTall: true,
  tabs: [
    {
      route: 'StudentSubjectHome',
      label: { tx: 'General.home' },
      Icon: studentTabIcon('tab_home'),
      pressEvent: 'C_Student_Tab_Subject_Home',
      resets: 'allTabs',
      swipeBack: 'never',
      stack: stacks.StudentSubjectHome,
    },
    {
      route: 'StudentLiveHome',
      isShown: AppStatusManager.isEnableLiveCourseDisplay,
      label: { tx: 'Tabs.liveCourses' },
      Icon: NavigationTabIconBadgeLiveCourse,
      pressEvent: 'C_Student_Tab_LiveCourse',
      // The "NEW" badge shows while the number of new courses is above 0, so a press on the tab
      // clears it. The store is fetched at the press, not when this module loads.
      onPress: () => WebSocketManager.getReduxStore().dispatch(StoreActions.setNewCourseNum(0)),
      swipeBack: 'never',
      stack: stacks.StudentLiveHome,
    },
    {
      route: 'ChatRoomHistory',
      label: { tx: 'Tabs.ownCases' },
      Icon: NavigationTabIconBadgeChatRoom,
      pressEvent: 'C_Student_Tab_ChatRoom',
      swipeBack: 'never',
      stack: stacks.ChatRoomHistory,
    },
    {
      route: 'StudentResourceHome',
      label: { tx: 'General.resource' },
      Icon: studentTabIcon('tab_resources'),
      pressEvent: 'C_Student_Tab_Resource',
      swipeBack: 'never',
      stack: stacks.StudentResourceHome,
    },
    {
      route: 'StudentAccountSummary',
      label: { tx: 'General.account' },
      Icon: studentTabIcon('tab_account'),
      pressEvent: 'C_Student_Tab_Account',
      resets: 'allTabs',
      swipeBack: 'never',
      stack: stacks.StudentAccountSummary,
    },
  ],
};
