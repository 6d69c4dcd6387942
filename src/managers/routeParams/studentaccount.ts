import type { PageParams } from './common';

export type StudentAccountRoutes = {
  StudentSharePostsDetail: PageParams | undefined;
  StudentSettingPage: PageParams | undefined;
  StudentAccountSummary: PageParams | undefined;
  SettingMain: PageParams | undefined;
  StudentSettingDetail: PageParams | undefined;
  StudentAccountSetting: PageParams | undefined;
  StudentResourceHome: PageParams | undefined;
  StudentSharePostsImageSelectPage: PageParams | undefined;
  StudentSharePostsAddPage: PageParams | undefined;
};
