import { AppStatusManager } from '@/session/AppStatusManager';
import { ask, type Outcome } from './ask';
import { CHECK_TIME_LIMIT } from './askChecked';
import type { ServerRequest } from './envelope';

const MOST_REPEATS = 2;

/**
 * For a change that leaves the same behind however often it arrives, such as a saved field. Where its reply was lost,
 * it goes out again on the next line, unless its user has left.
 */
export const askRepeatable = async <Answer>(change: ServerRequest<Answer>): Promise<Outcome<Answer>> => {
  const userId = AppStatusManager.getId();
  let outcome = await ask(change);
  for (let repeats = 0; repeats < MOST_REPEATS; repeats++) {
    if (outcome.kind !== 'noConnection' || AppStatusManager.getId() !== userId) break;
    outcome = await ask(change, CHECK_TIME_LIMIT);
  }
  return outcome;
};
