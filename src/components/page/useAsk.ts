import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';
import { ask } from '@/net/ask';

/**
 * `await whileOpen(upload(photo))` continues only if the component is still there and its page has not been closed. A
 * page that is covered by another one is still open. If it has been closed, the result goes to `onceClosed`. The
 * function is stable across renders.
 */
export const useWhileOpen = () => {
  const navigator = use(NavigationContext);
  const pageKey = use(NavigationRouteContext)?.key;
  const [binding] = useState(() => {
    // A page that is sliding out is still drawn, but its navigator no longer lists it.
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
 * The `ask` for pages and their components. The request is always sent, but what follows the `await` doesn't run if
 * the page has been closed. For steps that must happen even then, use the plain `ask`. The function is stable across
 * renders.
 */
export const useAsk = (): typeof ask => {
  const whileOpen = useWhileOpen();
  const [boundAsk] = useState((): typeof ask => (request) => whileOpen(ask(request)));
  return boundAsk;
};
