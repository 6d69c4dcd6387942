import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useHardwareBack } from './useHardwareBack';

/**
 * For what opens inside a page, such as a drawer: `close`, given while it is open, is called by the phone's back button,
 * which then leaves the page alone, and when another page covers this one.
 */
export const useDrawer = (close: (() => void) | undefined): void => {
  useHardwareBack(close);
  const isFocused = useIsFocused();
  const closeCovered = useEffectEvent(() => close?.());
  useEffect(() => {
    if (!isFocused) closeCovered();
  }, [isFocused]);
};
