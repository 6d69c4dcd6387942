import { now } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { ask, type Outcome } from './ask';
import type { ServerRequest } from './envelope';
import { isReplyLost } from './results';

/**
 * How long the next reply may take after a lost one, counted from when the line is back and logged in. It is short,
 * since the user has waited already.
 */
const REPLY_LIMIT = 8000;
/** How long the new line may take after a lost reply. */
const LINE_LIMIT = 30_000;

/**
 * Sends a request after the reply to an earlier one was lost. It waits only briefly, and sends the request again if
 * this reply is lost too, so the request must do no harm twice.
 */
export const askAfterLoss = async <Answer>(request: ServerRequest<Answer>): Promise<Outcome<Answer>> => {
  const [userId, startedAt] = [AppStatusManager.getId(), now()];
  // The reply may have been lost because the user logged out. Then no request may open a new line.
  if (userId === null) return { kind: 'noConnection' };
  const askBriefly = () => ask(request, REPLY_LIMIT, LINE_LIMIT);
  const outcome = await askBriefly();
  const hasTime = now() - startedAt < LINE_LIMIT;
  const last =
    isReplyLost(outcome) && hasTime && AppStatusManager.getId() === userId ? await askBriefly() : outcome;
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
