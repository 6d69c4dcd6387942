import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';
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
  const navigator = use(NavigationContext);
  useEffect(() => {
    if (screenName) AnalyticsManager.setCurrentScreen(screenName);
  }, [screenName]);
  return {
    ...useSubmit(dialog),
    dialog,
    /**
     * False while another page or tab covers this one. Ask it after an `await`, before you close or replace pages: the
     * user may be writing in the one in front.
     */
    isInFront: (): boolean => navigator?.isFocused() !== false,
    openDialog: (options: AlertsModalOptions): void => dialog.current?.openModal(options),
    showError: (problem: string | Failure, onClose?: () => void): void =>
      dialog.current?.openModal(errorDialog(problem, onClose)),
  };
};

export type PageHandle = ReturnType<typeof usePage>;
