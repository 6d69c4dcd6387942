import { useRef } from 'react';
import { ActivityIndicator } from 'react-native';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { Modals } from '@/components/layers/Modals';
import { useAsk } from '@/components/page/useAsk';
import { useBusy } from '@/components/page/useBusy';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack } from '@/managers/navigation';
import type { TransactionRequest } from '@/net/records';
import { unknownOutcomeDialog } from '../unknownOutcome';
import { type WithdrawalDraft, withdrawalRequest } from './withdrawalRules';
import type { Withdrawer } from './withdrawers';

/** Milliseconds in which the question fades out, before an answer can take its place. */
const PAUSE = 500;

/**
 * Checks a filled form, asks the user, sends the withdrawal once and tells how it ended; an accepted one leaves the
 * page. `layers` goes anywhere into the form: it holds the dialog, and locks the screen while the reply is awaited.
 */
export const useWithdrawal = (withdrawer: Withdrawer, available: number) => {
  const dialog = useRef<AlertsModalHandle>(null);
  const ask = useAsk();
  const [isSending, whileSending] = useBusy();
  const tell = (content: string, options?: AlertsModalOptions) =>
    dialog.current?.openModal({
      title: t('General.reminder'),
      content,
      middleWord: withdrawer.confirmWord,
      ...options,
    });

  const sendWithdrawalRequest = async (request: TransactionRequest) => {
    const outcome = await whileSending(async () => {
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
      AnalyticsManager.logEvent(withdrawer.event);
      return ask(withdrawer.request(request));
    });
    if (outcome?.kind === 'done') tell(withdrawer.accepted, { cancelable: false, cancel: goBack });
    if (outcome?.kind === 'refused') tell(withdrawer.refused);
    if (outcome?.kind === 'noConnection') dialog.current?.openModal(unknownOutcomeDialog());
  };

  const confirmWithdrawal = (draft: WithdrawalDraft) => {
    const request = withdrawalRequest(draft, available);
    if (!request) return tell(withdrawer.incomplete);
    dialog.current?.openModal({
      title: t('General.reminder'),
      content: `${withdrawer.question}$${request.Amount}?`,
      leftWord: t('General.cancel'),
      rightWord: withdrawer.confirmWord,
      rightOnPress: () => sendWithdrawalRequest(request),
    });
  };

  const layers = (
    <>
      <AlertsModal ref={dialog} />
      <Modals isVisible={isSending} cancelable={false} disableBack justifyContent="center">
        <ActivityIndicator size="large" color={Colors.white} />
      </Modals>
    </>
  );
  return { confirmWithdrawal, layers };
};
