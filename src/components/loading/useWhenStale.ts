import { useEffect, useEffectEvent, useRef } from 'react';
import { onForeground } from '@/platform/appState';
import { now } from '@/platform/clock';
import { HOUR } from '@/tools/durations';

const GOES_STALE_AFTER = HOUR;

/**
 * Calls `reload` when the app comes back to the front and the last load is over an hour old. Call the function returned
 * at each load.
 */
export const useWhenStale = (reload: () => void): (() => void) => {
  const loadedAt = useRef(now());
  const reloadIfOld = useEffectEvent(() => {
    if (now() - loadedAt.current > GOES_STALE_AFTER) reload();
  });
  useEffect(() => onForeground(() => reloadIfOld()), []);
  return () => {
    loadedAt.current = now();
  };
};
