import { setting } from '@/config/settings';
import { navigate } from '@/managers/navigation';
import { CourseFeedback, LIVE_COURSE_COMMENT } from '@/marketplace/course/courseFeedback';
import { AppStatusManager } from '@/session/AppStatusManager';
import { ownValues } from '@/session/ownValues';

/** Opens the feedback form of an ended course, once. True if it was opened. */
export const openDueCourseFeedback = async (): Promise<boolean> => {
  const feedback = await ownValues.get<number>(LIVE_COURSE_COMMENT);
  if (feedback !== CourseFeedback.due || AppStatusManager.isAlreadyShowStudentPoster()) return false;
  await ownValues.save(LIVE_COURSE_COMMENT, CourseFeedback.opened);
  navigate('CustomWebPage', { url: setting('COURSE_FEEDBACK_FORM') });
  return true;
};
