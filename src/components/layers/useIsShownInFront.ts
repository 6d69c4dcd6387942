import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useSyncExternalStore } from 'react';

/** What no page holds is always in front. What is hidden isn't drawn again when pages change. */
export const useIsShownInFront = (isVisible: boolean): boolean => {
  const page = use(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const stops =
        isVisible && page ? [page.addListener('focus', onChange), page.addListener('blur', onChange)] : [];
      return () => {
        for (const stop of stops) stop();
      };
    },
    [isVisible, page],
  );
  return useSyncExternalStore(subscribe, () => isVisible && (page?.isFocused() ?? true));
};
