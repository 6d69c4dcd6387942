import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector } from 'react-redux';
import type { StoreState } from '@/net/store';

/** Runs when the line is back after a break, in which replies and pushes may have been lost. */
export const useOnReconnect = (catchUp: () => void): void => {
  const isConnected = useSelector((state: StoreState) => state.network.isConnected);
  const wasConnected = useRef(isConnected);
  const run = useEffectEvent(catchUp);
  useEffect(() => {
    if (isConnected && !wasConnected.current) run();
    wasConnected.current = isConnected;
  }, [isConnected]);
};
