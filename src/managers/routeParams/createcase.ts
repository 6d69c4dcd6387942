import type { PageParams } from './common';

export type CreateCaseRoutes = {
  ConfirmCaseOld: PageParams | undefined;
  ConfirmCaseEdit: PageParams | undefined;
  CreateCaseSuccess: PageParams | undefined;
  PreviousRequestList: PageParams | undefined;
  CreateCase: PageParams | undefined;
  CreateCaseV2: PageParams | undefined;
  ConfirmCase: PageParams | undefined;
  ConfirmCaseV2: PageParams | undefined;
};
