import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import type { PageHandle } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack } from '@/managers/navigation';
import { ask } from '@/net/ask';
import type { TransactionRequest } from '@/net/records';
import { isReplyLost } from '@/net/results';
import type { Withdrawer } from './withdrawers';

/** Milliseconds in which the question fades out, before an answer can take its place. */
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
  // However the dialog closes, the page goes: its balance is out of date.
  if (accepted) tell(page, withdrawer, withdrawer.accepted, { cancelable: false, cancel: goBack });
};

/**
 * Asks the user, sends the withdrawal once and tells how it ended. Without a request it says what is missing.
 * `onUnknown` hears of a lost reply: the money may have left the wallet all the same.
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
