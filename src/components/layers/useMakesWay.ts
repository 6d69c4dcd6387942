import { useSyncExternalStore } from 'react';
import { systemScreen } from '@/platform/systemScreen';

/** Whether layers are out of sight because a screen of the system is open. They keep what was typed in them. */
export const useMakesWay = (): boolean => useSyncExternalStore(systemScreen.subscribe, systemScreen.isOpen);
