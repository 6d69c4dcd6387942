import { ask } from './ask';
import { askAfterLoss } from './askRepeatable';
import type { ServerRequest } from './envelope';
import { type Failure, failureCode } from './failureText';
import { ApplyResultCode } from './records';
import { done, isReplyLost, type Result } from './results';

/** The change may stand all the same: its reply was lost, or that of an earlier try. */
export const isUncertain = (failure: Failure): boolean =>
  isReplyLost(failure) || failureCode(failure) === ApplyResultCode.repeated;

/** What came of a change whose reply was lost, when it has no witness or its witness could not be asked. */
export const UNPROVEN: Failure = { kind: 'noConnection', mayStand: true };

/** How a change failed that can't be looked up. */
export const unwitnessed = (failure: Failure): Failure => (isReplyLost(failure) ? UNPROVEN : failure);

/** The reply to `witness` if it shows that a change which seems to have failed stands, else the failure. */
export const checkFailure = async <Found>(
  failure: Failure,
  witness: ServerRequest<Found>,
  hasArrived: (found: Found) => boolean,
): Promise<Result<Found>> => {
  if (!isUncertain(failure)) return failure;
  const found = await askAfterLoss(witness);
  if (found.kind !== 'done') return unwitnessed(failure);
  return hasArrived(found.value) ? found : failure;
};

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
  return outcome.kind === 'done' ? done(undefined) : checkFailure(outcome, witness, hasArrived);
};
