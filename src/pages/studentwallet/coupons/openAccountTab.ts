/*
 * Opens the account tab of the user's role; whoever isn't a tutor gets the student's.
 */
import { navigate } from '@/managers/navigation';
import { isTutor } from '@/session/role';

export const openAccountTab = (): void => {
  if (isTutor()) navigate('AfterLoginTutorMain', { screen: 'AccountSummary' });
  else navigate('AfterLoginStudentMain', { screen: 'StudentAccountSummary' });
};
