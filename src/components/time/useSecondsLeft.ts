import { useEffect, useEffectEvent, useReducer } from 'react';
import { onServerTime, serverTime } from '@/platform/clock';
import { SECOND } from '@/tools/durations';

/**
 * The whole seconds until a time, then 0. It stays right while another app is in front, and goes on if the server's time
 * shows that it had ended too early. `onEnd` is called when the deadline has passed, at once if it has already.
 */
export const useSecondsLeft = (deadline: number, onEnd?: () => void): number => {
  const [, redraw] = useReducer((draws: number) => draws + 1, 0);
  const end = useEffectEvent(() => onEnd?.());

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const tick = () => {
      const left = deadline - serverTime();
      redraw();
      if (left > 0) timer = setTimeout(tick, left % SECOND || SECOND);
      else if (left <= 0) end();
    };
    tick();
    const unsubscribe = onServerTime(() => {
      clearTimeout(timer);
      tick();
    });
    return () => {
      clearTimeout(timer);
      unsubscribe();
    };
  }, [deadline]);

  return Math.max(0, Math.ceil((deadline - serverTime()) / SECOND)) || 0;
};
