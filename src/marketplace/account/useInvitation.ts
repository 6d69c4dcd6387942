import { retryNotice } from '@/components/dialogs/failureNotice';
import type { Load } from '@/components/loading/useLoad';
import type { PageHandle } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import type { Failure } from '@/net/failureText';
import { done } from '@/net/results';

/**
 * Sends an invitation when the user's referral code has been loaded. Without the code the user would earn nothing for
 * the friend.
 */
export const useInvitation = (page: PageHandle, code: Load<string>, send: (code: string) => void) => {
  const readCode = async () => {
    const { value = '', failed } = await code.settled();
    return failed ? failed.failure : done(value);
  };
  const onFailure = (failure: Failure) => {
    page.openDialog(retryNotice(t('Kit.loadFailed'), failure, inviteAfterReload));
    return true as const;
  };
  const invite = async () => {
    const read = await page.submit(readCode, { onFailure });
    if (read && page.isInFront()) send(read.value);
  };
  const inviteAfterReload = () => {
    code.reload();
    invite();
  };
  return code.failed ? inviteAfterReload : invite;
};
