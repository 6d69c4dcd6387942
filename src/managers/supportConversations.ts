import { setting } from '@/config/settings';
import { t } from '@/i18n/Translations';
import { type ConversationOptions, supportChat } from '@/platform/supportChat';
import { AppStatusManager } from '@/session/AppStatusManager';
import { isTutor } from '@/session/role';
import { navigate } from './navigation';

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

/** Opens the support chat, or the support page if this build has no chat. */
export const showConversations = (options: ConversationOptions): void => {
  if (!supportChat.showConversations(options)) navigate('BeforeLoginCSSupportPage');
};

export const openSupportConversations = (): void => showConversations(conversationOptions());

/** Shows questions and answers for the user's role: in the support chat, or on the app's own pages if it has none. */
export const showQuestions = (): void => {
  const title = t('Tab4_Tutor.TutorAccountSummaryPage.Q&A');
  const tags = [isTutor() ? 'tutor' : 'student'];
  if (!supportChat.showFAQs({ title, tags, categoriesAs: 'grid' }))
    navigate(isTutor() ? 'TutorQA' : 'StudentQA');
};

/** Opens the support chat if a tap on one of its notifications asked for that, once. */
export const openSupportIfAsked = (): void => {
  if (AppStatusManager.getFreshChatPopupStatus() > 0) openSupportConversations();
  AppStatusManager.setFreshChatPopupStatus(0);
};
