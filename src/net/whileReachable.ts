import { readSize } from '@/platform/localFile';
import { SECOND } from '@/tools/durations';
import { ask } from './ask';
import { requests } from './requests';
import { WebSocketManager } from './WebSocketManager';

const GAP = 5 * SECOND;
const LONGEST_SILENCE = 20 * SECOND;
/** How many bytes the weakest usable line carries in a millisecond. */
const SLOWEST = 15;

/**
 * Runs an upload, and ends it when the server can't be reached: on a dead network it would go on for minutes, with its
 * page locked. The server is asked for its time meanwhile, to see whether it answers. A line that has answered and is
 * then lost ends the upload too, since both used the same network. The upload's own connection may also be the only one
 * that is dead, so the size of the files sets a time limit. A logout ends the upload at once.
 */
export const whileReachable = async <Result>(
  files: string[],
  upload: (signal: AbortSignal) => Promise<Result>,
): Promise<Result> => {
  const sizes = await Promise.all(files.map(readSize));
  const end = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let hasAnswered = false;
  const look = async () => {
    const { kind } = await ask(requests.getServerTime(), LONGEST_SILENCE);
    if (kind === 'noConnection') end.abort();
    hasAnswered = true;
    if (!end.signal.aborted) timer = setTimeout(look, GAP);
  };
  look();
  const limit = setTimeout(
    () => end.abort(),
    LONGEST_SILENCE + sizes.reduce((sum, size) => sum + size, 0) / SLOWEST,
  );
  const stopListening = WebSocketManager.onLineChange(() => hasAnswered && end.abort());
  const uploadEnded = WebSocketManager.besideUpload(() => end.abort());
  try {
    return await upload(end.signal);
  } finally {
    // Keeps a look that is still under way from starting the next.
    end.abort();
    clearTimeout(timer);
    clearTimeout(limit);
    stopListening();
    uploadEnded();
  }
};
