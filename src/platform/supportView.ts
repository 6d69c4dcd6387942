import { setting } from '@/config/settings';
import { redirectTo } from './links';

export interface SupportView {
  title: string;
  tags: string[];
  /** What the user is about to tell the team. */
  draft: string;
}

/** Until the support chat has a provider, each of its views is the team's messaging link. */
export const openSupportView = ({ draft }: SupportView): void => {
  const text = draft && `&text=${encodeURIComponent(draft)}`;
  redirectTo(`https://api.whatsapp.com/send?phone=${setting('CS_WHATSAPP_NUMBER')}${text}`);
};
