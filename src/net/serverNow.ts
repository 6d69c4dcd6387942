import { serverTime } from '@/platform/clock';
import { ask } from './ask';
import { requests } from './requests';

/** Where a list that goes back in time begins, asked for each time: what is new must never be missing. */
export const serverNow = async (timeLimit?: number): Promise<number> => {
  const answer = await ask(requests.getServerTime(), timeLimit);
  return answer.kind === 'done' ? answer.value.serverTime : serverTime();
};
