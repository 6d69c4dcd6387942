import { setting } from '@/config/settings';
import { redirectTo } from './links';

/** Opens the team's WhatsApp link with the text that the user wants to send, until the support chat has a provider. */
export const openSupportView = (draft: string): boolean => {
  const text = draft && `&text=${encodeURIComponent(draft)}`;
  redirectTo(`https://api.whatsapp.com/send?phone=${setting('CS_WHATSAPP_NUMBER')}${text}`);
  return true;
};
