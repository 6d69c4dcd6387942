import { type RefObject, useState } from 'react';
import { Keyboard } from 'react-native';
import { t } from '@/i18n/Translations';
import { ask } from '@/net/ask';
import type { ServerRequest } from '@/net/envelope';
import { type Failure, failureText } from '@/net/failureText';
import { isReplyLost, type Result } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
import type { AlertsModalHandle } from '../dialogs/AlertsModal';
import { errorDialog } from '../dialogs/errorDialog';
import { tellLateFailure } from '../dialogs/tellLateFailure';
import { useWhileOpen } from './useAsk';
import { useBusy } from './useBusy';

export interface SubmitOptions {
  /**
   * True if money is moved. The page can't be left meanwhile, and if the reply is lost, a dialog warns against paying
   * again.
   */
  pays?: boolean;
  /**
   * Returns a text for a failure, or true if it has dealt with it itself. With undefined the usual text for the error
   * code is shown.
   */
  onFailure?: (failure: Failure) => string | true | undefined;
}

/** What the user waits for. `BusyLayer` shows it. */
export type Waiting = 'change' | 'payment' | undefined;

const tellLateOutcome = (result: Result<unknown>): void => {
  if (result.kind !== 'done')
    tellLateFailure(isReplyLost(result) ? t('Kit.changeUnknown') : failureText(result));
};

/**
 * Sends a change: a request, or a function with several steps. It is sent once, even if the button is tapped twice,
 * and a dialog tells a failure. `const saved = await submit(…)` is undefined if it failed. If the page is closed
 * meanwhile, the steps run to their end, but not what follows the `await`; a failure is then told by a toast.
 */
export const useSubmit = (dialog: RefObject<AlertsModalHandle | null>) => {
  const [isBusy, whileBusy] = useBusy();
  const [isPayment, setIsPayment] = useState(false);
  const whileOpen = useWhileOpen();

  const submit = <Value>(
    change: ServerRequest<Value> | (() => Promise<Result<Value>>),
    { pays = false, onFailure }: SubmitOptions = {},
  ): Promise<{ value: Value } | undefined> =>
    whileBusy(async () => {
      Keyboard.dismiss();
      setIsPayment(pays);
      const userId = AppStatusManager.getId();
      const result = await whileOpen<Result<Value>>(
        typeof change === 'function' ? change() : ask(change),
        (late) => AppStatusManager.getId() === userId && tellLateOutcome(late),
      );
      if (result.kind === 'done') return result;
      const isUnknown = pays && isReplyLost(result);
      const problem = onFailure?.(result) ?? (isUnknown ? t('Kit.paymentUnknown') : result);
      if (problem !== true) dialog.current?.openModal(errorDialog(problem));
      return undefined;
    });

  const awaited: Waiting = isPayment ? 'payment' : 'change';
  return { submit, waiting: isBusy ? awaited : undefined };
};
