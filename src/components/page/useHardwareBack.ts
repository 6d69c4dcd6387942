import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent } from 'react';
import { onHardwareBack } from '@/platform/hardwareBack';

/** While the page is in front, the phone's back button calls the handler and does nothing else. */
export const useHardwareBack = (handler: () => void): void => {
  const goBack = useEffectEvent(handler);
  useFocusEffect(
    useCallback(
      () =>
        onHardwareBack(() => {
          goBack();
          return true;
        }),
      [],
    ),
  );
};
