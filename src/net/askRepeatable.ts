import { now } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { ask, type Outcome } from './ask';
import type { ServerRequest } from './envelope';

/** How long a user who has waited for a lost reply waits for what follows it. */
export const CHECK_TIME_LIMIT = 5000;

/** For what follows a lost reply and does no harm twice: it waits briefly, and outlasts one more break of the line. */
export const askAfterLoss = async <Answer>(request: ServerRequest<Answer>): Promise<Outcome<Answer>> => {
  const [userId, startedAt] = [AppStatusManager.getId(), now()];
  const outcome = await ask(request, CHECK_TIME_LIMIT);
  const hasBroken = outcome.kind === 'noConnection' && now() - startedAt < CHECK_TIME_LIMIT;
  return hasBroken && AppStatusManager.getId() === userId ? ask(request, CHECK_TIME_LIMIT) : outcome;
};

/**
 * For a change that leaves the same behind however often it arrives, such as a saved field. Where its reply was lost,
 * it goes out again on the next line, unless its user has left.
 */
export const askRepeatable = async <Answer>(change: ServerRequest<Answer>): Promise<Outcome<Answer>> => {
  const userId = AppStatusManager.getId();
  const outcome = await ask(change);
  return outcome.kind === 'noConnection' && AppStatusManager.getId() === userId
    ? askAfterLoss(change)
    : outcome;
};
