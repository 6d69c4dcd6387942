/*
 * Maps the route names of the student's account pages to functions that return the page
 * components. A component is handed out only when its function is called, and nothing is rendered
 * here.
 */
import { StudentSharePostsDetailPage } from './posts/detail/StudentSharePostsDetailPage';
import { StudentSharePostsHomePage } from './posts/StudentSharePostsHomePage';
import { StudentSharePostsAddPage } from './posts/writing/StudentSharePostsAddPage';
import { StudentSharePostsImageSelectPage } from './posts/writing/StudentSharePostsImageSelectPage';
import { StudentNoteHome } from './resources/StudentNoteHome';
import { StudentVideoListView } from './resources/StudentVideoListView';
import { StudentAccountSettingPage } from './settings/StudentAccountSettingPage';
import { StudentSettingDetailPage } from './settings/StudentSettingDetailPage';
import { StudentSettingPage } from './settings/StudentSettingPage';
import { StudentAccountSummaryPage } from './summary/StudentAccountSummaryPage';

/** The student's account, settings, study resources and shared posts. */
export const studentAccountScreens = {
  StudentAccountSummary: () => StudentAccountSummaryPage,
  StudentSettingPage: () => StudentSettingPage,
  // A second name for the same menu, so a change to StudentSettingPage shows on both routes.
  SettingMain: () => StudentSettingPage,
  // Other code uses these keys as strings: the settings menu opens this one by name, and the page
  // reads its parameters under it. A rename has to be made in all those places together.
  StudentSettingDetail: () => StudentSettingDetailPage,
  StudentAccountSetting: () => StudentAccountSettingPage,
  StudentResourceHome: () => StudentNoteHome,
  StudentSharePostsImageSelectPage: () => StudentSharePostsImageSelectPage,
  StudentSharePostsAddPage: () => StudentSharePostsAddPage,
  StudentSharePostsDetail: () => StudentSharePostsDetailPage,
  // No route leads to these two.
  StudentSharePostsHomePage: () => StudentSharePostsHomePage,
  StudentVideoListView: () => StudentVideoListView,
};
