import { SECOND } from '@/tools/durations';
import type { Failure } from './failureText';
import type { Result } from './results';

/** How long to wait before each further try. */
const PAUSES = [SECOND, 3 * SECOND, 10 * SECOND];

export const pause = (time: number): Promise<void> => new Promise((resolve) => setTimeout(resolve, time));

/**
 * Repeats a reading until it shows what a reply or a push has told already: the platform's records may lag behind.
 * Returns the last answer, even if it doesn't show it. A failure is final, unless `mayPass` says otherwise.
 */
export const askUntil = async <Value>(
  read: () => Promise<Result<Value>>,
  isCurrent: (value: Value) => boolean,
  mayPass: (failure: Failure) => boolean = () => false,
): Promise<Result<Value>> => {
  let answer = await read();
  for (const time of PAUSES) {
    if (answer.kind === 'done' ? isCurrent(answer.value) : !mayPass(answer)) break;
    await pause(time);
    answer = await read();
  }
  return answer;
};
