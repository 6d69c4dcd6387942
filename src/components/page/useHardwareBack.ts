import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { onHardwareBack } from '@/platform/hardwareBack';

/**
 * "whileOpen" also works while another page covers this one, unless that page handles the button itself, as every
 * `Page` does.
 */
export type BackKeyMode = 'whileFocused' | 'whileOpen';

/**
 * Makes the phone's back button call the handler, and nothing else. Without a handler the button works as usual. The
 * handler added last is called; so a page that comes to the front again adds its handler anew, or a "whileOpen" page
 * in another tab would get the button.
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
