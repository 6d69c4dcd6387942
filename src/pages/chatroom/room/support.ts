import { setting } from '@/config/settings';
import { openSupportConversations } from '@/managers/supportConversations';
import { redirectTo } from '@/platform/links';
import { supportChat } from '@/platform/supportChat';
import { isTutor } from '@/session/role';

/** Time for the support chat to take the message, so that its list shows it. */
const DELAY = 500;

let opening: ReturnType<typeof setTimeout> | undefined;

/** Writes to customer support in the user's name and opens a way to go on. A second tap meanwhile writes nothing. */
const writeAndOpen =
  (open: () => void) =>
  (openingText: string): void => {
    if (opening) return;
    supportChat.sendMessage(isTutor() ? 'tutor' : 'student', openingText);
    opening = setTimeout(() => {
      opening = undefined;
      open();
    }, DELAY);
  };

export const contactCSSupport = writeAndOpen(openSupportConversations);

export const contactStaffOnWhatsApp = writeAndOpen(() =>
  redirectTo(`https://api.whatsapp.com/send?phone=${setting('CS_WHATSAPP_NUMBER')}`),
);
