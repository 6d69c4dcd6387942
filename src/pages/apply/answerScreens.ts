/*
 * Maps five screen names to functions that return the matching component. The components are
 * imported up front, so the functions defer no loading; calling one hands back the component
 * itself and renders nothing.
 */
import { TutorApplyCaseSuccess } from './applied/TutorApplyCaseSuccess';
import { TutorApplyCaseSuccessRemind } from './applied/TutorApplyCaseSuccessRemind';
import { TutorApplyRecommendCaseSuccess } from './applied/TutorApplyRecommendCaseSuccess';
import { EditIntro } from './editors/EditIntro';
import { UpdateTextView } from './editors/UpdateTextView';

/** The pages around an application, by the name of their screen. */
export const answerScreens = {
  UpdateTextView: () => UpdateTextView,
  EditIntro: () => EditIntro,
  TutorApplyCaseSuccess: () => TutorApplyCaseSuccess,
  TutorApplyCaseSuccessRemind: () => TutorApplyCaseSuccessRemind,
  TutorApplyRecommendCaseSuccess: () => TutorApplyRecommendCaseSuccess,
};
