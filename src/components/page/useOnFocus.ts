import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** Calls `act` each time the page comes to the front. */
export const useOnFocus = (act: () => void): void => {
  const isFocused = useIsFocused();
  const latest = useEffectEvent(act);
  useEffect(() => {
    if (isFocused) latest();
  }, [isFocused]);
};
