import { TutorInfo } from './profile/TutorInfo';
import { SearchCase } from './search/SearchCase';

/** The search for tutors and a tutor's profile. */
export const tutorSearchScreens = {
  SearchCase: () => SearchCase,
  TutorInfoRecommend: () => TutorInfo,
  TutorInfoExample: () => TutorInfo,
  TutorMusicInfo: () => TutorInfo,
  TutorLanguageInfo: () => TutorInfo,
  TutorInfo: () => TutorInfo,
};
