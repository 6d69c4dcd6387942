import { ask } from './ask';
import type { ServerRequest } from './envelope';
import { failureCode, NO_CONNECTION } from './failureText';
import { ApplyResultCode } from './records';
import { done, type Result } from './results';

const CHECK_TIME_LIMIT = 5000;
/** After these the change may stand all the same. */
const UNCERTAIN: number[] = [NO_CONNECTION, ApplyResultCode.repeated];

/**
 * Sends a change once. Where its reply was lost, or that of an earlier try, the reply to `witness` tells whether the
 * change stands, and is then the value.
 */
export const askChecked = async <Found>(
  change: ServerRequest<unknown>,
  witness: ServerRequest<Found>,
  hasArrived: (found: Found) => boolean,
): Promise<Result<Found | undefined>> => {
  const outcome = await ask(change);
  if (outcome.kind === 'done') return done(undefined);
  if (!UNCERTAIN.includes(failureCode(outcome))) return outcome;
  const found = await ask(witness, CHECK_TIME_LIMIT);
  return found.kind === 'done' && hasArrived(found.value) ? found : outcome;
};
