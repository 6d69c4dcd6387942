import { SECOND } from '@/tools/durations';
import { ask } from './ask';
import { requests } from './requests';
import { WebSocketManager } from './WebSocketManager';

const GAP = 10 * SECOND;
const TIME_LIMIT = 120 * SECOND;

/**
 * Runs an upload, and ends it when the server can't be reached: on a dead network it would go on for minutes, with its
 * page locked. The server is asked for its time meanwhile, to see whether it answers. A line that was lost or replaced
 * ends the upload too, since the upload began on the same network.
 */
export const whileReachable = async <Result>(
  upload: (signal: AbortSignal) => Promise<Result>,
): Promise<Result> => {
  const end = new AbortController();
  const look = async () => {
    if ((await ask(requests.getServerTime(), GAP)).kind === 'noConnection') end.abort();
  };
  const looking = setInterval(look, GAP);
  const limit = setTimeout(() => end.abort(), TIME_LIMIT);
  const hasLine = WebSocketManager.getState() === 'STATE_CONNECTED';
  const stopListening = WebSocketManager.onLineChange(() => hasLine && end.abort());
  try {
    return await upload(end.signal);
  } finally {
    clearInterval(looking);
    clearTimeout(limit);
    stopListening();
  }
};
