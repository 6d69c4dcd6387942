import { setting } from '@/config/settings';
import { t } from '@/i18n/Translations';
import { type ConversationOptions, supportChat } from '@/platform/supportChat';
import { AppStatusManager } from '@/session/AppStatusManager';
import { isTutor } from '@/session/role';

export const STUDENT_CONVERSATIONS: ConversationOptions = { tags: ['student'], title: 'Tevrin 配對專員客服' };

export const agentTitle = (): string => t('Tab3_Student.StudentClassView.agent') + setting('CS_AGENT_NAME');

export const tutorConversations = (): ConversationOptions => ({ tags: ['tutor'], title: agentTitle() });

/** The support conversations of whoever uses the app: a tutor's, a student's or a guest's. */
export const conversationOptions = (): ConversationOptions => {
  if (!AppStatusManager.isUserLogin()) return { tags: [], title: '客服' };
  return isTutor() ? tutorConversations() : STUDENT_CONVERSATIONS;
};

export const openSupportConversations = (): void => supportChat.showConversations(conversationOptions());

/** Opens the conversations when one of their notifications brought the user here, once. */
export const openSupportIfAsked = (): void => {
  if (AppStatusManager.getFreshChatPopupStatus() > 0) openSupportConversations();
  AppStatusManager.setFreshChatPopupStatus(0);
};
