import { openSupportConversations } from '@/managers/supportConversations';
import { isTutor } from '@/marketplace/account/role';
import { supportChat } from '@/platform/supportChat';

/** Time for the support chat to take the message, so that its list shows it. */
const DELAY = 500;

let opening: ReturnType<typeof setTimeout> | undefined;

/** Writes to customer support in the user's name and opens their conversations. A second tap meanwhile writes nothing. */
export const contactCSSupport = (openingText: string): void => {
  if (opening) return;
  supportChat.sendMessage(isTutor() ? 'tutor' : 'student', openingText);
  opening = setTimeout(() => {
    opening = undefined;
    openSupportConversations();
  }, DELAY);
};
