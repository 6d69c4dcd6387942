import { useEffect, useState } from 'react';
import { now } from '@/platform/clock';

const SECOND = 1000;

/** Whole seconds left, and how to begin again. It keeps time while the phone shows another app. */
export const useCountdown = (seconds: number) => {
  const [end, setEnd] = useState(() => now() + seconds * SECOND);
  const [remainingTime, setRemainingTime] = useState(seconds);

  useEffect(() => {
    const tick = () => {
      const left = Math.max(0, Math.round((end - now()) / SECOND));
      setRemainingTime(left);
      if (left === 0) clearInterval(ticker);
    };
    const ticker = setInterval(tick, SECOND);
    tick();
    return () => clearInterval(ticker);
  }, [end]);

  return [remainingTime, () => setEnd(now() + seconds * SECOND)] as const;
};
