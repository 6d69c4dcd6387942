import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';
import { ask } from '@/net/ask';

/**
 * Binds any work to the component: `await whileOpen(upload(photo))` comes back only while the component is there and
 * its page has not begun to close. A page that another one covers is still open; a closed one's result goes to
 * `onceClosed`. The function keeps its identity.
 */
export const useWhileOpen = () => {
  const navigator = use(NavigationContext);
  const pageKey = use(NavigationRouteContext)?.key;
  const [binding] = useState(() => {
    // A page that slides out is still mounted, but its navigator no longer lists it.
    const isListed = () =>
      !pageKey || navigator?.getState()?.routes.some(({ key }) => key === pageKey) !== false;
    const whileOpen = <Result>(work: Promise<Result>, onceClosed?: (result: Result) => void) =>
      new Promise<Result>((resolve) => {
        const settle = () => {
          if (binding.isMounted && isListed()) resolve(work);
          else if (onceClosed) work.then(onceClosed);
        };
        work.then(settle, settle);
      });
    return { isMounted: true, whileOpen };
  });
  useEffect(() => {
    binding.isMounted = true;
    return () => {
      binding.isMounted = false;
    };
  }, [binding]);
  return binding.whileOpen;
};

/**
 * The `ask` of pages and their pieces: the request goes out all the same, but what follows the `await` never runs
 * once the page has closed. Steps that must happen even then use the plain `ask`. The function is stable across
 * renders.
 */
export const useAsk = (): typeof ask => {
  const whileOpen = useWhileOpen();
  const [boundAsk] = useState<typeof ask>(
    (): typeof ask => (request, timeLimit) => whileOpen(ask(request, timeLimit)),
  );
  return boundAsk;
};
