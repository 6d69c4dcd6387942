import { useEffect, useRef } from 'react';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { Failure } from '@/net/failureText';
import type { AlertsModalHandle } from '../dialogs/AlertsModal';
import type { AlertsModalOptions } from '../dialogs/dialog';
import { errorDialog } from '../dialogs/errorDialog';
import { useSubmit } from './useSubmit';

/**
 * What a page needs from its frame: dialogs and `submit`. Pass the result to `Page`. `screenName` is reported to
 * analytics once.
 */
export const usePage = (screenName?: string) => {
  const dialog = useRef<AlertsModalHandle>(null);
  useEffect(() => {
    if (screenName) AnalyticsManager.setCurrentScreen(screenName);
  }, [screenName]);
  return {
    ...useSubmit(dialog),
    dialog,
    openDialog: (options: AlertsModalOptions): void => dialog.current?.openModal(options),
    showError: (problem: string | Failure, onClose?: () => void): void =>
      dialog.current?.openModal(errorDialog(problem, onClose)),
  };
};

export type PageHandle = ReturnType<typeof usePage>;
