import { useSyncExternalStore } from 'react';
import { systemScreen } from '@/platform/systemScreen';

/**
 * True while layers must hide because a screen of the system is open. They stay drawn, so that nothing typed in them
 * is lost.
 */
export const useMakesWay = (): boolean => useSyncExternalStore(systemScreen.subscribe, systemScreen.isOpen);
