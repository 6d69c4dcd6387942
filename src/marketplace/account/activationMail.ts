import { ask } from '@/net/ask';
import { requests } from '@/net/requests';
import { done, type Result } from '@/net/results';
import type { UserType } from '@/session/types';

const MAIL_SENT = 1;
const NOT_SENT = -1;

/**
 * Sends the activation mail. The reply's own `resCode` only tells that the address was accepted; the one inside it
 * tells that the mail was sent.
 */
export const sendActivationMail = async (type: UserType, address: string): Promise<Result<null>> => {
  const outcome = await ask(requests.verifyEmail(type, address, true));
  if (outcome.kind === 'noConnection') return outcome;
  if (outcome.reply.message.message?.resCode === MAIL_SENT) return done(null);
  return outcome.kind === 'refused' ? outcome : { ...outcome, kind: 'refused', code: NOT_SENT };
};
