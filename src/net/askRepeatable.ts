import { now } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { ask, type Outcome } from './ask';
import type { ServerRequest } from './envelope';
import { isReplyLost } from './results';

/** How long a user who has waited for a lost reply waits for the next one, once the line is back and logged in. */
const REPLY_LIMIT = 8000;
/** How long they wait for that line. */
const LINE_LIMIT = 30_000;

/** For what follows a lost reply and does no harm twice: it waits briefly, and outlasts one more loss. */
export const askAfterLoss = async <Answer>(request: ServerRequest<Answer>): Promise<Outcome<Answer>> => {
  const [userId, startedAt] = [AppStatusManager.getId(), now()];
  // A logout ends every wait too, and must not be followed by a new line.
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
 * For a change that leaves the same behind however often it arrives, such as a saved field. Where its reply was lost,
 * it goes out again on the next line, unless its user has left.
 */
export const askRepeatable = async <Answer>(change: ServerRequest<Answer>): Promise<Outcome<Answer>> => {
  const userId = AppStatusManager.getId();
  const outcome = await ask(change);
  return isReplyLost(outcome) && AppStatusManager.getId() === userId ? askAfterLoss(change) : outcome;
};
