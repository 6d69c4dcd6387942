import { setting } from '@/config/settings';
import { t } from '@/i18n/Translations';
import { type ConversationOptions, supportChat } from '@/platform/supportChat';
import { AppStatusManager } from '@/session/AppStatusManager';
import { isTutor } from '@/session/role';

export const studentConversations = (): ConversationOptions => ({
  tags: ['student'],
  title: t('Support.studentTitle'),
});

export const agentTitle = (): string => t('Tab3_Student.StudentClassView.agent') + setting('CS_AGENT_NAME');

export const tutorConversations = (): ConversationOptions => ({ tags: ['tutor'], title: agentTitle() });

/** The support conversations of whoever uses the app: a tutor's, a student's or a guest's. */
export const conversationOptions = (): ConversationOptions => {
  if (!AppStatusManager.isUserLogin()) return { tags: [], title: t('Support.guestTitle') };
  return isTutor() ? tutorConversations() : studentConversations();
};

export const openSupportConversations = (): void => supportChat.showConversations(conversationOptions());

/** Opens the conversations when one of their notifications brought the user here, once. */
export const openSupportIfAsked = (): void => {
  if (AppStatusManager.getFreshChatPopupStatus() > 0) openSupportConversations();
  AppStatusManager.setFreshChatPopupStatus(0);
};
