import { AppState } from 'react-native';

/** Calls the listener each time the app comes back to the front. */
export const onForeground = (listener: () => void): (() => void) => {
  let last = AppState.currentState;
  const subscription = AppState.addEventListener('change', (next) => {
    const hasReturned = next === 'active' && last !== 'active';
    last = next;
    if (hasReturned) listener();
  });
  return () => subscription.remove();
};

export const isInForeground = (): boolean => AppState.currentState !== 'background';
