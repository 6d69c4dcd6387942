/*
 * Maps screen names to their page components. Each entry is a function that returns the component,
 * not the component itself, so the page is looked up when the entry is called. The keys are the
 * names that the screens go by.
 */
import { TutorEditProfilePage } from './editor/TutorEditProfilePage';
import { TutorProfileCompleteEditPage } from './editor/TutorProfileCompleteEditPage';
import { StudentCommentPage } from './StudentCommentPage';
import { TutorAudioVideoSamplePage } from './TutorAudioVideoSamplePage';
import { TutorProfileTimeTableEditPage } from './TutorProfileTimeTableEditPage';
import { TutorEditProfileIntroPage } from './tuition/TutorEditProfileIntroPage';

/** The editor of a tutor's own profile and the pages around it. */
export const tutorProfileScreens = {
  TutorEditProfilePage: () => TutorEditProfilePage,
  TutorEditProfileIntroPage: () => TutorEditProfileIntroPage,
  TutorProfileCompleteEditPage: () => TutorProfileCompleteEditPage,
  TutorProfileTimeTableEditPage: () => TutorProfileTimeTableEditPage,
  StudentCommentPage: () => StudentCommentPage,
  TutorAudioVideoSamplePage: () => TutorAudioVideoSamplePage,
};
