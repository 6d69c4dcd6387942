import { useEffect, useEffectEvent } from 'react';
import { onReconnect } from '@/managers/keepLine';

/** Calls `catchUp` when a logged-in user gets a new line, since replies and pushes may have been lost. */
export const useOnReconnect = (catchUp: () => void): void => {
  const run = useEffectEvent(catchUp);
  useEffect(() => onReconnect(() => run()), []);
};
