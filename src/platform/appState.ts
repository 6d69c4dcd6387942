/*
 * Reduces the system's app states to two events, coming to the front and leaving it, and tells
 * each listener only of real changes.
 */
import { AppState } from 'react-native';

const onChange = (listener: (isInFront: boolean) => void): (() => void) => {
  let wasInFront = AppState.currentState === 'active';
  const subscription = AppState.addEventListener('change', (next) => {
    // From `active` through `inactive` to `background`, leaving is reported once, at `inactive`.
    const isInFront = next === 'active';
    const hasChanged = isInFront !== wasInFront;
    wasInFront = isInFront;
    if (hasChanged) listener(isInFront);
  });
  return () => subscription.remove();
};

/** Calls the listener each time the app comes back to the front. */
export const onForeground = (listener: () => void): (() => void) =>
  onChange((isInFront) => isInFront && listener());

export const onLeaving = (listener: () => void): (() => void) =>
  onChange((isInFront) => !isInFront && listener());

/**
 * Here `inactive` still counts as foreground, unlike in `onChange`.
 */
export const isInForeground = (): boolean => AppState.currentState !== 'background';
