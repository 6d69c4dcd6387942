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

/** The student's account, settings, study resources and shared posts, by the name of their screen. */
export const studentAccountScreens = {
  StudentAccountSummaryPage: () => StudentAccountSummaryPage,
  StudentSettingPage: () => StudentSettingPage,
  StudentSettingDetailPage: () => StudentSettingDetailPage,
  StudentSharePostsHomePage: () => StudentSharePostsHomePage,
  StudentAccountSettingPage: () => StudentAccountSettingPage,
  StudentNoteHome: () => StudentNoteHome,
  StudentVideoListView: () => StudentVideoListView,
  StudentSharePostsImageSelectPage: () => StudentSharePostsImageSelectPage,
  StudentSharePostsAddPage: () => StudentSharePostsAddPage,
  StudentSharePostsDetailPage: () => StudentSharePostsDetailPage,
};
