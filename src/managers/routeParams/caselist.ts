import type { PageParams } from './common';

export type CaseListRoutes = {
  CaseInfo: PageParams | undefined;
  CaseList: PageParams | undefined;
};
