import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { onHardwareBack } from '@/platform/hardwareBack';

/** "whileOpen" also holds under a later page, unless that one takes the button itself, as every `Page` does. */
export type BackKeyMode = 'whileFocused' | 'whileOpen';

/**
 * The phone's back button calls the handler and does nothing else; without a handler it does what it always does. Of
 * several handlers the latest counts, also after another page has covered them: a drawer that brings one while it is
 * open is closed before its page.
 */
export const useHardwareBack = (
  handler: (() => void) | undefined,
  mode: BackKeyMode = 'whileFocused',
): void => {
  const isListening = useIsFocused() || mode === 'whileOpen';
  const goBack = useEffectEvent(() => {
    if (isListening) handler?.();
    return isListening;
  });
  const hasHandler = handler !== undefined;
  useEffect(() => (hasHandler ? onHardwareBack(() => goBack()) : undefined), [hasHandler]);
};
