import { closePagesBelow, navigate, startOver } from '@/managers/navigation';
import { isFromPush } from '@/managers/outsideParams';
import type { NewCaseParams } from '@/managers/routeParams/createcase';

/** Opens the student's home and closes the pages of the case below it. */
export const goHome = (): void => {
  navigate('AfterLoginStudentMain', { screen: 'StudentSubjectHome' });
  closePagesBelow();
};

/** Opens the student's requests and closes the pages of the case below them. */
export const goToRequests = (): void => {
  startOver('AfterLoginStudentMain');
  navigate('AfterLoginStudentMain', { screen: 'ChatRoomHistory' });
};

/** True when going back should lead home: not to the sign-up, to a greeting or to a notification. */
export const leavesToHome = ({ source, from }: NewCaseParams): boolean =>
  source === 'new_stu_ac' || from === 'StudentFirstInitView' || isFromPush(from);
