import { useEffect, useEffectEvent } from 'react';
import { errorDialog } from '../dialogs/errorDialog';
import type { PageHandle } from './usePage';

/** While `problem` is a text, a dialog says it and then leads away. */
export const useDeadEnd = (
  page: PageHandle,
  problem: string | false | undefined,
  leave: () => void,
): void => {
  const tell = useEffectEvent((text: string) =>
    page.openDialog({ ...errorDialog(text, leave), cancelable: false }),
  );
  useEffect(() => {
    if (problem) tell(problem);
  }, [problem]);
};
