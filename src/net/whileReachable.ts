import { readSize } from '@/platform/localFile';
import { SECOND } from '@/tools/durations';
import { ask } from './ask';
import { requests } from './requests';
import { WebSocketManager } from './WebSocketManager';

const GAP = 5 * SECOND;
const LONGEST_SILENCE = 20 * SECOND;
/** Bytes in a millisecond over the weakest line that can still be used. */
const SLOWEST = 15;

/**
 * For an upload, which says nothing until it is through: on a dead network it would go on for minutes, with its page
 * locked. So the server is asked for its time beside it, and no answer ends it. A line that had to be replaced tells the
 * same: the upload began on the network of the old one. Its own connection can also die alone, so its size limits it.
 */
export const whileReachable = async <Result>(
  files: string[],
  upload: (signal: AbortSignal) => Promise<Result>,
): Promise<Result> => {
  const sizes = await Promise.all(files.map(readSize));
  const end = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const look = async () => {
    const { kind } = await ask(requests.getServerTime(), LONGEST_SILENCE);
    if (kind === 'noConnection') end.abort();
    if (!end.signal.aborted) timer = setTimeout(look, GAP);
  };
  look();
  const limit = setTimeout(
    () => end.abort(),
    LONGEST_SILENCE + sizes.reduce((sum, size) => sum + size, 0) / SLOWEST,
  );
  const hasLine = WebSocketManager.getState() === 'STATE_CONNECTED';
  const stopListening = WebSocketManager.onLineChange(() => hasLine && end.abort());
  const uploadEnded = WebSocketManager.besideUpload();
  try {
    return await upload(end.signal);
  } finally {
    // A look that is still under way begins no other.
    end.abort();
    clearTimeout(timer);
    clearTimeout(limit);
    stopListening();
    uploadEnded();
  }
};
