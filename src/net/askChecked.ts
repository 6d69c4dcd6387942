import { SECOND } from '@/tools/durations';
import { ask } from './ask';
import { askAfterLoss } from './askRepeatable';
import type { ServerRequest } from './envelope';
import { type Failure, failureCode } from './failureText';
import { ApplyResultCode } from './records';
import { done, isReplyLost, type Result } from './results';

/**
 * True if a change that seems to have failed may have been made: its reply was lost, or the server says that it had
 * this change before.
 */
export const isUncertain = (failure: Failure): boolean =>
  isReplyLost(failure) || failureCode(failure) === ApplyResultCode.repeated;

/** The failure of a change whose reply was lost, when no other request could tell whether it was made. */
export const UNPROVEN: Failure = { kind: 'noConnection', mayStand: true };

/** The failure of a change that nothing shows: if its reply was lost, nobody knows the result. */
export const unwitnessed = (failure: Failure): Failure => (isReplyLost(failure) ? UNPROVEN : failure);

/**
 * Looks whether a change whose reply was lost was made after all. If nothing shows it, this looks once more after 3
 * seconds, since the server may still be at work. Even then nobody knows.
 */
export const lookForChange = async <Value>(
  read: () => Promise<Result<Value>>,
  isShown: (value: Value) => boolean,
): Promise<Result<Value>> => {
  const found = await read();
  if (found.kind !== 'done' || isShown(found.value)) return found;
  await new Promise((resolve) => setTimeout(resolve, 3 * SECOND));
  return read();
};

/**
 * Asks `witness` whether a change that seems to have failed was made after all. If so, the reply to `witness` is the
 * value. Else a refusal stays, and a lost reply counts as unknown.
 */
export const checkFailure = async <Found>(
  failure: Failure,
  witness: ServerRequest<Found>,
  hasArrived: (found: Found) => boolean,
): Promise<Result<Found>> => {
  if (!isUncertain(failure)) return failure;
  const found = await lookForChange(() => askAfterLoss(witness), hasArrived);
  return found.kind === 'done' && hasArrived(found.value) ? found : unwitnessed(failure);
};

/**
 * Sends a change once. If its reply is lost, or the server says that it had this change before, `witness` is asked
 * whether the change was made; its reply is then the value.
 */
export const askChecked = async <Found>(
  change: ServerRequest<unknown>,
  witness: ServerRequest<Found>,
  hasArrived: (found: Found) => boolean,
): Promise<Result<Found | undefined>> => {
  const outcome = await ask(change);
  return outcome.kind === 'done' ? done(undefined) : checkFailure(outcome, witness, hasArrived);
};
