import { useEffect, useState } from 'react';
import { ownValues } from '@/session/ownValues';
import type { AlertsModalOptions } from './dialog';

/** Remembers for each user of this phone, under a storage key, whether a notice may still be shown. */
export const remembered = (key: string) => ({
  isDue: async (): Promise<boolean> => !(await ownValues.get<boolean>(key)),
  neverAgain: (): Promise<void> => ownValues.save(key, true),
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
