import { useEffect, useEffectEvent, useReducer } from 'react';
import { serverTime } from '@/platform/clock';
import { SECOND } from '@/tools/durations';

/**
 * Whole seconds until a time, 0 from then on. It keeps time while the phone shows another app. `onEnd` is called
 * once for each deadline, at once for one that has passed.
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
    return () => clearTimeout(timer);
  }, [deadline]);

  return Math.max(0, Math.ceil((deadline - serverTime()) / SECOND)) || 0;
};
