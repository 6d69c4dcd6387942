import type { PageParams } from './common';

export type StudentAccountRoutes = {
  StudentSharePostsDetail: PageParams | undefined;
  StudentSettingPage: undefined;
  StudentAccountSummary: undefined;
  SettingMain: undefined;
  StudentSettingDetail: { type: 'personal' | 'position' | 'changePassword' };
  StudentAccountSetting: PageParams | undefined;
  StudentResourceHome: PageParams | undefined;
  StudentSharePostsImageSelectPage: PageParams | undefined;
  StudentSharePostsAddPage: PageParams | undefined;
};
