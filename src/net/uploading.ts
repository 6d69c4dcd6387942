import { keepAwake } from '@/platform/keepAwake';
import { readSize } from '@/platform/localFile';
import { AppStatusManager } from '@/session/AppStatusManager';
import { SECOND } from '@/tools/durations';

const SHORTEST_LIMIT = 20 * SECOND;
/** How many bytes the weakest usable network carries in a millisecond. */
const SLOWEST = 15;

/**
 * Runs an upload, and ends it after a time that the size of the files sets: on a dead network it would go on for minutes
 * more. It fails if its user leaves meanwhile, as what follows would be done in the name of the next one.
 */
export const uploading = async <Result>(
  files: string[],
  upload: (signal: AbortSignal) => Promise<Result>,
): Promise<Result> => {
  const userId = AppStatusManager.getId();
  const sizes = await Promise.all(files.map(readSize));
  const end = new AbortController();
  const limit = SHORTEST_LIMIT + sizes.reduce((sum, size) => sum + size, 0) / SLOWEST;
  const timer = setTimeout(() => end.abort(), limit);
  // An iPhone that locks itself breaks off the upload.
  const letSleep = keepAwake();
  try {
    const result = await upload(end.signal);
    if (AppStatusManager.getId() !== userId) throw new Error('The user has left');
    return result;
  } finally {
    clearTimeout(timer);
    letSleep();
  }
};
