import { closePagesBelow, navigate, startOver } from '@/managers/navigation';
import { isFromPush } from '@/managers/outsideParams';
import type { NewCaseParams } from '@/managers/routeParams/createcase';

/** The student's home, with no page of the case left below it. */
export const goHome = (): void => {
  navigate('AfterLoginStudentMain', { screen: 'StudentSubjectHome' });
  closePagesBelow();
};

/** The student's requests, with no page of the case left below them. */
export const goToRequests = (): void => {
  startOver('AfterLoginStudentMain');
  navigate('AfterLoginStudentMain', { screen: 'ChatRoomHistory' });
};

/** Nobody returns to the sign-up, to a greeting or to a notification. */
export const leavesToHome = ({ source, from }: NewCaseParams): boolean =>
  source === 'new_stu_ac' || from === 'StudentFirstInitView' || isFromPush(from);
