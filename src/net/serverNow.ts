import { now } from '@/platform/clock';
import { ask } from './ask';
import { requests } from './requests';

/**
 * Where a list that goes back in time begins: a phone whose clock is behind would miss what is new. Without an answer
 * its own clock has to do.
 */
export const serverNow = async (timeLimit?: number): Promise<number> => {
  const answer = await ask(requests.getServerTime(), timeLimit);
  return answer.kind === 'done' ? answer.value.serverTime : now();
};
