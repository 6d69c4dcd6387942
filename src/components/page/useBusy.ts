import { NavigationContext } from '@react-navigation/native';
import { use, useRef, useState } from 'react';
import { doubleTap } from '../buttons/doubleTap';

/**
 * Runs one piece of work at a time: `const [isBusy, whileBusy] = useBusy()`. Work is dropped if another piece is still
 * running, or if the next page is opening. So a button that is tapped twice acts once, even if the reply comes between
 * the two taps.
 */
export const useBusy = () => {
  const [isBusy, setIsBusy] = useState(false);
  const isWorking = useRef(false);
  const page = use(NavigationContext);
  const whileBusy = async <Result>(work: () => Promise<Result>): Promise<Result | undefined> => {
    if (isWorking.current || page?.isFocused() === false) return undefined;
    isWorking.current = true;
    setIsBusy(true);
    try {
      return await work();
    } finally {
      isWorking.current = false;
      setIsBusy(false);
      doubleTap.noteSceneChange();
    }
  };
  return [isBusy, whileBusy] as const;
};
