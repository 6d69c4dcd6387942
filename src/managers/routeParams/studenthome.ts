import type { PageParams } from './common';

export type StudentHomeRoutes = {
  StudentSpeedDatingHomePage: PageParams | undefined;
  StudentSubjectHome: PageParams | undefined;
  StudentPremiumTutorialPoster: PageParams | undefined;
  StudentPremiumTutorDateSelectionV2: PageParams | undefined;
  StudentPremiumTutorSuccess: PageParams | undefined;
};
