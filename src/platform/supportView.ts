import { setting } from '@/config/settings';
import { redirectTo } from './links';

/** Until the support chat has a provider, phones open the team's messaging link with what the user wants to say. */
export const openSupportView = (draft: string): boolean => {
  const text = draft && `&text=${encodeURIComponent(draft)}`;
  redirectTo(`https://api.whatsapp.com/send?phone=${setting('CS_WHATSAPP_NUMBER')}${text}`);
  return true;
};
