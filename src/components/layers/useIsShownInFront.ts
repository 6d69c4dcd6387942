import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useSyncExternalStore } from 'react';

/**
 * True if something is visible and its page is in front. Outside of a page it counts as in front. While `isVisible` is
 * false, changes of page don't draw the component again.
 */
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
