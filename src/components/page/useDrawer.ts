import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useHardwareBack } from './useHardwareBack';

/**
 * For something that opens inside a page, such as a drawer. Pass `close` only while it is open. It is called by the
 * phone's back button, which then doesn't leave the page, and when another page covers this one.
 */
export const useDrawer = (close: (() => void) | undefined): void => {
  useHardwareBack(close);
  const isFocused = useIsFocused();
  const closeCovered = useEffectEvent(() => close?.());
  useEffect(() => {
    if (!isFocused) closeCovered();
  }, [isFocused]);
};
