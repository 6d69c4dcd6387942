import { useEffect, useEffectEvent, useRef } from 'react';
import { onForeground } from '@/platform/appState';
import { serverTime } from '@/platform/clock';
import { daysSince } from '@/tools/dates';

/** Calls `onNewDay` when the app comes back to the front on a later day. */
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
