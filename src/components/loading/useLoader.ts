import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { createLoader, type Loader } from '@/net/loader';
import { AppStatusManager } from '@/session/AppStatusManager';
import { useOnReconnect } from '../page/useOnReconnect';
import { useWhenStale } from './useWhenStale';

export interface LoadOptions {
  /**
   * What the load depends on, such as an id or a filter. When it changes, the old value is dropped and the load starts
   * anew.
   */
  key?: unknown;
  /**
   * "focus" loads each time the page comes to the front, also with the app after a long absence. The old value is shown
   * meanwhile.
   */
  on?: 'opening' | 'focus';
  /** False to load nothing yet, as for a guest. */
  enabled?: boolean;
}

/**
 * Makes a loader for each key and user, and starts it as the options say. If a first load failed for lack of a
 * connection, it starts again on the next line.
 */
export const useLoader = <Value>(
  { key, on = 'opening', enabled = true }: LoadOptions,
  start: (loader: Loader<Value>) => void,
) => {
  const name = JSON.stringify([key, AppStatusManager.getUserType(), AppStatusManager.getId()]);
  const isDue = (useIsFocused() || on === 'opening') && enabled;
  const create = () => ({ name, loader: createLoader<Value>() });
  const [held, setHeld] = useState(create);
  if (held.name !== name) setHeld(create());
  const { loader } = held;

  const load = useEffectEvent((fresh: Loader<Value>) => {
    markLoaded();
    start(fresh);
  });
  const markLoaded = useWhenStale(() => isDue && on === 'focus' && load(loader));
  useEffect(() => {
    if (isDue) load(loader);
  }, [isDue, loader]);
  useOnReconnect(() => {
    const { value, failed } = loader.getState();
    if (isDue && value === undefined && failed?.failure.kind === 'noConnection') start(loader);
  });
  useEffect(() => loader.stop, [loader]);

  return [useSyncExternalStore(loader.subscribe, loader.getState), loader] as const;
};
