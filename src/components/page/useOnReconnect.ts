import { useEffect, useEffectEvent } from 'react';
import { WebSocketManager } from '@/net/WebSocketManager';
import { isInForeground } from '@/platform/appState';

const PAUSE = 1000;

/**
 * Runs when a new line opens, since replies and pushes may have been lost. Only a request opens one, so it also runs
 * a moment after the line has broken.
 */
export const useOnReconnect = (catchUp: () => void): void => {
  const run = useEffectEvent(catchUp);
  useEffect(() => {
    let pause: ReturnType<typeof setTimeout> | undefined;
    const stop = WebSocketManager.onLineChange((change) => {
      clearTimeout(pause);
      if (change === 'opened') run();
      else pause = setTimeout(() => isInForeground() && run(), PAUSE);
    });
    return () => {
      clearTimeout(pause);
      stop();
    };
  }, []);
};
