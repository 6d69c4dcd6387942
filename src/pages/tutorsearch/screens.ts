import { TutorInfo } from './profile/TutorInfo';
import { SearchCase } from './search/SearchCase';

/** The search for tutors and a tutor's profile, by the name of their screen. */
export const tutorSearchScreens = {
  SearchCase: () => SearchCase,
  TutorInfo: () => TutorInfo,
};
