import { setting } from '@/config/settings';
import { openSupportConversations } from '@/managers/supportConversations';
import { redirectTo } from '@/platform/links';
import { supportChat } from '@/platform/supportChat';
import { isTutor } from '@/session/role';
import { isManualRoom, type Room } from './Room';

/** Gives the support chat time to take the message, so that its list shows it. */
const DELAY = 500;

let opening: ReturnType<typeof setTimeout> | undefined;

/** Sends customer support a message in the user's name, then calls `open`. A second tap meanwhile does nothing. */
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

const writeInChat = writeAndOpen(openSupportConversations);

const writeOnWhatsApp = writeAndOpen(() =>
  redirectTo(`https://api.whatsapp.com/send?phone=${setting('CS_WHATSAPP_NUMBER')}`),
);

/** The staff who match a case answer on WhatsApp, all others in the support chat. */
export const contactCSSupport = (room: Room, openingText: string): void =>
  (isManualRoom(room) ? writeOnWhatsApp : writeInChat)(openingText);
