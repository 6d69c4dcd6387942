import { StudentSharePostsHomePage } from './posts/StudentSharePostsHomePage';
import { StudentSettingDetailPage } from './settings/StudentSettingDetailPage';
import { StudentSettingPage } from './settings/StudentSettingPage';
import { StudentAccountSummaryPage } from './summary/StudentAccountSummaryPage';

/** The student's account, settings and shared posts, by the name of their screen. */
export const studentAccountScreens = {
  StudentAccountSummaryPage: () => StudentAccountSummaryPage,
  StudentSettingPage: () => StudentSettingPage,
  StudentSettingDetailPage: () => StudentSettingDetailPage,
  StudentSharePostsHomePage: () => StudentSharePostsHomePage,
};
