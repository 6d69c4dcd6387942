import type { PageParams } from './common';

export type TutorSearchRoutes = {
  TutorInfoRecommend: PageParams | undefined;
  TutorInfoExample: PageParams | undefined;
  TutorMusicInfo: PageParams | undefined;
  TutorLanguageInfo: PageParams | undefined;
  TutorInfo: PageParams | undefined;
  SearchCase: PageParams | undefined;
};
