import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { onHardwareBack } from '@/platform/hardwareBack';

/** "whileOpen" also holds under a later page, unless that one takes the button itself, as every `Page` does. */
export type BackKeyMode = 'whileFocused' | 'whileOpen';

/**
 * The phone's back button calls the handler and does nothing else; without a handler it does what it always does. Of
 * several handlers the latest counts. A page that returns to the front brings its own anew, or one that is "whileOpen"
 * in another tab would have the button.
 */
export const useHardwareBack = (
  handler: (() => void) | undefined,
  mode: BackKeyMode = 'whileFocused',
): void => {
  const goBack = useEffectEvent(() => {
    handler?.();
    return true;
  });
  const isListening = (useIsFocused() || mode === 'whileOpen') && handler !== undefined;
  useEffect(() => (isListening ? onHardwareBack(() => goBack()) : undefined), [isListening]);
};
