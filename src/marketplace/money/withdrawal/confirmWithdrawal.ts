import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import type { PageHandle } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack } from '@/managers/navigation';
import { ask } from '@/net/ask';
import type { TransactionRequest } from '@/net/records';
import { isReplyLost } from '@/net/results';
import type { Withdrawer } from './withdrawers';

/** The question takes this many milliseconds to fade out. Only then can the next dialog open. */
const PAUSE = 500;

const tell = (page: PageHandle, withdrawer: Withdrawer, content: string, options?: AlertsModalOptions) =>
  page.openDialog({ title: t('General.reminder'), content, middleWord: withdrawer.confirmWord, ...options });

const sendWithdrawalRequest = async (
  page: PageHandle,
  withdrawer: Withdrawer,
  request: TransactionRequest,
  onUnknown?: () => void,
) => {
  const send = async () => {
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
    AnalyticsManager.logEvent(withdrawer.event);
    return ask(withdrawer.request(request));
  };
  const accepted = await page.submit(send, {
    pays: true,
    onFailure(failure) {
      if (failure.kind !== 'refused') {
        if (isReplyLost(failure)) onUnknown?.();
        return undefined;
      }
      tell(page, withdrawer, withdrawer.refused);
      return true;
    },
  });
  // The page closes with the dialog, however that is closed, since it shows the old balance.
  if (accepted) tell(page, withdrawer, withdrawer.accepted, { cancelable: false, cancel: goBack });
};

/**
 * Asks the user to confirm, sends the withdrawal once and tells the result. Without a `request` it tells that
 * something is missing. `onUnknown` is called if the reply is lost: the money may have been withdrawn.
 */
export const confirmWithdrawal = (
  page: PageHandle,
  withdrawer: Withdrawer,
  request?: TransactionRequest,
  onUnknown?: () => void,
): void => {
  if (!request) {
    tell(page, withdrawer, withdrawer.incomplete);
    return;
  }
  page.openDialog({
    title: t('General.reminder'),
    content: `${withdrawer.question}$${request.Amount}?`,
    leftWord: t('General.cancel'),
    rightWord: withdrawer.confirmWord,
    rightOnPress: () => sendWithdrawalRequest(page, withdrawer, request, onUnknown),
  });
};
