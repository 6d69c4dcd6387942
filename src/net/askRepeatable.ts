import { AppStatusManager } from '@/session/AppStatusManager';
import { ask, type Outcome } from './ask';
import type { ServerRequest } from './envelope';
import { isReplyLost } from './results';

/**
 * Sends a request after the reply to an earlier one was lost. It sends the request again if this reply is lost too, so
 * the request must do no harm twice.
 */
export const askAfterLoss = async <Answer>(request: ServerRequest<Answer>): Promise<Outcome<Answer>> => {
  const userId = AppStatusManager.getId();
  // The reply may have been lost because the user logged out. Then no request may open a new line.
  if (userId === null) return { kind: 'noConnection' };
  const outcome = await ask(request);
  const last = isReplyLost(outcome) && AppStatusManager.getId() === userId ? await ask(request) : outcome;
  // Leave `neverLeft` out: an earlier try did go out, so the server may have acted.
  return last.kind === 'noConnection' ? { kind: last.kind } : last;
};

/**
 * For a change that has the same result however often it arrives, such as a saved field. If its reply is lost, it is
 * sent again, unless its user has left.
 */
export const askRepeatable = async <Answer>(change: ServerRequest<Answer>): Promise<Outcome<Answer>> => {
  const userId = AppStatusManager.getId();
  const outcome = await ask(change);
  return isReplyLost(outcome) && AppStatusManager.getId() === userId ? askAfterLoss(change) : outcome;
};
