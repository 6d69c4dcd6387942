import { setting } from '@/config/settings';

export type Bot = 'TUTOR_BOT_PAGE' | 'STUDENT_BOT_PAGE' | 'STUDENT_FAQ_BOT_PAGE';

const CASE_TYPE_OF_STUDENT_BOT = 2;

export const faqBotFor = (isTutor: boolean, caseType?: number): Bot => {
  if (isTutor) return 'TUTOR_BOT_PAGE';
  return caseType === CASE_TYPE_OF_STUDENT_BOT ? 'STUDENT_BOT_PAGE' : 'STUDENT_FAQ_BOT_PAGE';
};

/** True for the given bots and for links that start a WhatsApp chat: a bot's web view opens nothing else. */
export const isBotAddress = (address: string, bots: readonly Bot[]): boolean =>
  bots.some((bot) => address === setting(bot)) ||
  ['https', 'http'].some((scheme) => address.startsWith(`${scheme}://${setting('WHATSAPP_SEND_ADDRESS')}`));
