import { now } from '@/platform/clock';
import { ask } from './ask';
import { requests } from './requests';

/**
 * The server's time, from which a list loads backwards. By the clock of a phone that is behind, the newest entries
 * would be missing. Without an answer the phone's clock is used.
 */
export const serverNow = async (timeLimit?: number): Promise<number> => {
  const answer = await ask(requests.getServerTime(), timeLimit);
  return answer.kind === 'done' ? answer.value.serverTime : now();
};
