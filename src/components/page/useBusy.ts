import { NavigationContext } from '@react-navigation/native';
import { use, useRef, useState } from 'react';
import { doubleTap } from '../buttons/doubleTap';

/**
 * Does one piece of work at a time: `[isBusy, whileBusy]`. What is asked for while another piece is under way, or
 * once the next page has begun to open, is dropped, so that a button pressed twice acts once, also where the reply
 * comes between the two taps.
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
