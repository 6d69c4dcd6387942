import { useEffect, useEffectEvent, useRef } from 'react';
import { onForeground } from '@/platform/appState';
import { serverTime } from '@/platform/clock';
import { daysSince } from '@/tools/dates';

/** Runs when the app comes back to the front on another day than the page has shown. */
export const useOnNewDay = (onNewDay: () => void): void => {
  const shownAt = useRef(serverTime());
  const onReturn = useEffectEvent(() => {
    const time = serverTime();
    if (daysSince(shownAt.current, time) === 0) return;
    shownAt.current = time;
    onNewDay();
  });
  useEffect(() => onForeground(() => onReturn()), []);
};
