/*
 * Recognises pages opened from a notification by an exact match of `from`, and opens the account
 * tab that fits the user's type.
 */
import { navigate } from '@/managers/navigation';
import { AppStatusManager } from '@/session/AppStatusManager';

export const isFromPush = (from?: string): boolean => from === 'CloudMessagingManager';

export const openAccountTab = (): void => {
  if (AppStatusManager.getUserType() === 'TUTOR')
    navigate('AfterLoginTutorMain', { screen: 'AccountSummary' });
  else navigate('AfterLoginStudentMain', { screen: 'StudentAccountSummary' });
};
