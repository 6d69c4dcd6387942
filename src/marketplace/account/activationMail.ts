import { ask } from '@/net/ask';
import { requests } from '@/net/requests';
import { done, type Result } from '@/net/results';
import type { UserType } from '@/session/types';

const MAIL_SENT = 1;
const NOT_SENT = -1;

/** The reply's own code only says that the address was accepted; a second one inside it says that the mail went out. */
export const sendActivationMail = async (type: UserType, address: string): Promise<Result<null>> => {
  const outcome = await ask(requests.verifyEmail(type, address, true));
  if (outcome.kind === 'noConnection') return outcome;
  if (outcome.reply.message.message?.resCode === MAIL_SENT) return done(null);
  return outcome.kind === 'refused' ? outcome : { ...outcome, kind: 'refused', code: NOT_SENT };
};
