import { SECOND } from '@/tools/durations';
import type { Failure } from './failureText';
import type { Result } from './results';

/** How long to wait before each further try. */
const PAUSES = [SECOND, 3 * SECOND, 10 * SECOND];
/** For a user who has waited for a lost reply already. */
const AFTER_LOSS = [3 * SECOND];

export const pause = (time: number): Promise<void> => new Promise((resolve) => setTimeout(resolve, time));

/**
 * Repeats a reading until it shows what a reply or a push has told already: the platform's records may lag behind.
 * Returns the last answer, even if it doesn't show it. A failure is final, unless `mayPass` says otherwise.
 */
export const askUntil = async <Value>(
  read: () => Promise<Result<Value>>,
  isCurrent: (value: Value) => boolean,
  mayPass: (failure: Failure) => boolean = () => false,
  pauses = PAUSES,
): Promise<Result<Value>> => {
  let answer = await read();
  for (const time of pauses) {
    if (answer.kind === 'done' ? isCurrent(answer.value) : !mayPass(answer)) break;
    await pause(time);
    answer = await read();
  }
  return answer;
};

/**
 * Looks whether a change whose reply was lost was made after all. If nothing shows it, that is looked up once more. Even
 * then nobody knows, as slow records may show it later.
 */
export const lookForChange = <Value>(
  read: () => Promise<Result<Value>>,
  isShown: (value: Value) => boolean,
): Promise<Result<Value>> => askUntil(read, isShown, undefined, AFTER_LOSS);
