import { serverTime } from '@/platform/clock';
import { ask } from './ask';
import { requests } from './requests';

/** How long the answer may take once the request has gone out. Not every server tells guests its time. */
const REPLY_LIMIT = 3000;

/**
 * The server's time, asked for anew, from which a list loads backwards: the newest entries must not be missing. Without
 * an answer the time heard last is used, or the phone's. `limitToLeave` is for a line that has still to open.
 */
export const serverNow = async (limitToLeave?: number): Promise<number> => {
  const answer = await ask(requests.getServerTime(), REPLY_LIMIT, limitToLeave);
  return answer.kind === 'done' ? answer.value.serverTime : serverTime();
};
