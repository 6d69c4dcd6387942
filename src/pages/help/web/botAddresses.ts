import { setting } from '@/config/settings';
import { CaseType } from '@/data/caseKinds';

export type Bot = 'TUTOR_BOT_PAGE' | 'STUDENT_BOT_PAGE' | 'STUDENT_FAQ_BOT_PAGE';

export const faqBotFor = (isTutor: boolean, caseType?: number): Bot => {
  if (isTutor) return 'TUTOR_BOT_PAGE';
  return caseType === CaseType.olderFixedCharge ? 'STUDENT_BOT_PAGE' : 'STUDENT_FAQ_BOT_PAGE';
};

/** True for the given bots and for links that start a WhatsApp chat: a bot's web view opens nothing else. */
export const isBotAddress = (address: string, bots: readonly Bot[]): boolean =>
  bots.some((bot) => address === setting(bot)) ||
  ['https', 'http'].some((scheme) => address.startsWith(`${scheme}://${setting('WHATSAPP_SEND_ADDRESS')}`));
