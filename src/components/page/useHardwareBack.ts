import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { onHardwareBack } from '@/platform/hardwareBack';

/** "whileOpen" also holds under a later page, unless that one takes the button itself, as every `Page` does. */
export type BackKeyMode = 'whileFocused' | 'whileOpen';

/** The phone's back button calls the handler and does nothing else; without a handler it does what it always does. */
export const useHardwareBack = (
  handler: (() => void) | undefined,
  mode: BackKeyMode = 'whileFocused',
): void => {
  const goBack = useEffectEvent(() => {
    handler?.();
    return handler !== undefined;
  });
  const isListening = useIsFocused() || mode === 'whileOpen';
  useEffect(() => (isListening ? onHardwareBack(() => goBack()) : undefined), [isListening]);
};
