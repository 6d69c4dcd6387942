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
import { showToast } from '../dialogs/showToast';
import { tellLateFailure } from '../dialogs/tellLateFailure';
import { useWhileOpen } from './useAsk';
import { useBusy } from './useBusy';

export interface SubmitOptions {
  /** Money moves: the page can't be left meanwhile, and a lost reply warns against paying again. */
  pays?: boolean;
  /** Gives a failure a text of its own, or true when it has dealt with it; else the server's code has its text. */
  onFailure?: (failure: Failure) => string | true | undefined;
}

/** What the user waits for, for `BusyLayer`. */
export type Waiting = 'change' | 'payment' | undefined;

const tellLateOutcome = (result: Result<unknown>): void => {
  if (isReplyLost(result)) showToast(t('Kit.changeUnknown'));
  else if (result.kind !== 'done') tellLateFailure(failureText(result));
};

/**
 * Sends what changes something: a request, or several steps in a function. It goes out once however often the button
 * is pressed, and a failure is told in the dialog. `const saved = await submit(…)` is undefined unless it succeeded.
 * On a page that was left meanwhile the steps run to their end, but nothing after the `await` does, and a failure is
 * told in a toast.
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
