import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { AWS3Manager } from '@/net/AWS3Manager';
import { askRepeatable } from '@/net/askRepeatable';
import { failureText } from '@/net/failureText';
import type { IntroFileType } from '@/net/records';
import { requests } from '@/net/requests';
import { readExtension } from '@/platform/localFile';

const NOT_STORED = -1;

/**
 * Uploads a sample video or recording and submits it for review. Returns the text of the failure, or undefined if
 * there was none.
 */
export const uploadIntroFile = async (path: string, fileType: IntroFileType): Promise<string | undefined> => {
  const uri = path.startsWith('/') ? `file://${path}` : path;
  const fileExt = await readExtension(uri);
  const stored = await AWS3Manager.putTutor({ uri, fileType, fileExt });
  if (stored.kind !== 'done') return PreLoadDataManager.getErrorMessage(NOT_STORED);
  const outcome = await askRepeatable(
    requests.updateTutorIntroFile({ fileType, fileExt, url: stored.value }),
  );
  return outcome.kind === 'done' ? undefined : failureText(outcome);
};
