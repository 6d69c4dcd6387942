import { serverTime } from '@/platform/clock';
import { ask } from './ask';
import { requests } from './requests';

/**
 * The server's time, asked for anew, from which a list loads backwards: the newest entries must not be missing. Without
 * an answer the time heard last is used.
 */
export const serverNow = async (timeLimit?: number): Promise<number> => {
  const answer = await ask(requests.getServerTime(), timeLimit);
  return answer.kind === 'done' ? answer.value.serverTime : serverTime();
};
