import { useEffect, useEffectEvent, useRef } from 'react';
import { onForeground } from '@/platform/appState';
import { startWatch } from '@/platform/clock';
import { HOUR } from '@/tools/durations';

const GOES_STALE_AFTER = HOUR;

/**
 * Calls `reload` when the app comes back to the front and the last load is over an hour old. Call the function returned
 * at each load.
 */
export const useWhenStale = (reload: () => void): (() => void) => {
  const age = useRef(startWatch());
  const reloadIfOld = useEffectEvent(() => {
    if (age.current() > GOES_STALE_AFTER) reload();
  });
  useEffect(() => onForeground(() => reloadIfOld()), []);
  return () => {
    age.current = startWatch();
  };
};
