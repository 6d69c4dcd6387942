import { useEffect, useState } from 'react';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import type { AlertsModalOptions } from './dialog';

/** Remembers under a storage key whether a notice may still be shown on this phone. */
export const remembered = (key: string) => ({
  isDue: async (): Promise<boolean> => !(await AsyncStorageManager.get<boolean>(key)),
  neverAgain: (): Promise<void> => AsyncStorageManager.save(key, true),
});

/** For a banner that is shown until the user closes it, and then never again. */
export const useUntilDismissed = (key: string) => {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => void remembered(key).isDue().then(setIsShown), [key]);
  const dismiss = () => {
    setIsShown(false);
    remembered(key).neverAgain();
  };
  return { isShown, dismiss };
};

interface DialogHost {
  current: { openModal: (options: AlertsModalOptions) => void } | null;
}

/** Opens a dialog with a "never again" box, unless the user has ticked that box before. True if it opened. */
export const openUnlessNeverAgain = async (
  dialog: DialogHost,
  key: string,
  options: AlertsModalOptions,
): Promise<boolean> => {
  const notice = remembered(key);
  if (!(await notice.isDue()) || !dialog.current) return false;
  let isTicked = Boolean(options.isCheckedShort);
  dialog.current.openModal({
    ...options,
    showNeverShown: true,
    neverShownOnPress: () => {
      isTicked = !isTicked;
      options.neverShownOnPress?.();
    },
    cancel: () => {
      if (isTicked) notice.neverAgain();
      options.cancel?.();
    },
  });
  return true;
};
