import type { StudentCommentRecord } from '@/net/records';

export interface IntroEditorParams {
  /** 0 general, 1 music, 2 language. */
  type?: 0 | 1 | 2;
  /** The years of teaching: for the general introduction an id from `teachExpData`, else a number from 1 to 11. */
  yot?: string | number;
  intro?: string;
  experience?: string;
  updateSelfIntro?: (yot: string | number, intro: string, experience: string) => void;
}

export type TutorProfileRoutes = {
  /** Without comments in `item`, those of the tutor `ID` are fetched. */
  StudentCommentPage: { item?: readonly Partial<StudentCommentRecord>[]; ID?: number } | undefined;
  /** `type` is the first tab, 0 to 3. Without `completedProfile` the tabs are steps. */
  TutorEditProfilePage: { completedProfile?: boolean; type?: number; from?: string } | undefined;
  TutorEditProfileIntroPage: IntroEditorParams | undefined;
  TutorProfileCompleteEditPage: undefined;
  /** If `name` is the page's own route, back returns to the page before, else to the case list. */
  TutorProfileTimeTableEditPage: { showReminder?: boolean; name?: string; type?: string } | undefined;
  TutorDetailPage: { type?: 'changePassword' | 'withdrawal' } | undefined;
  TutorAudioVideoSamplePage: undefined;
};
