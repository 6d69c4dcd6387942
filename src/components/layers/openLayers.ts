import {
  createContext,
  type RefObject,
  use,
  useEffectEvent,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import { createListeners } from '@/platform/listeners';
import { doubleTap } from '../buttons/doubleTap';
import { useIsShownInFront } from './useIsShownInFront';

/** False inside a layer that is fading out. */
export const IsLayerOpen = createContext(true);

const changes = createListeners();
/** The one on top last. */
let layers: { id: symbol; goBack: () => void }[] = [];

const setLayers = (next: typeof layers) => {
  layers = next;
  doubleTap.noteSceneChange();
  changes.notify();
};

/** The back button belongs to the open layer on top, also while another one fades out above it. */
export const goBackInTopLayer = (): void => layers.at(-1)?.goBack();

/** Calls back as soon as no layer is open. */
export const whenLayersClosed = (goOn: () => void): void => {
  // One dialog may give way to the next in a single drawing.
  const check = () =>
    queueMicrotask(() => {
      if (layers.length > 0) return;
      stop();
      goOn();
    });
  const stop = changes.subscribe(check);
  check();
};

/** Where the content of a layer leaves its own step back. */
export const InnerBack = createContext<RefObject<(() => void) | undefined> | null>(null);

/** For a page inside a layer: the back button calls the handler, if any, and leaves the layer open. */
export const useBackInLayer = (handler: (() => void) | undefined): void => {
  const innerBack = use(InnerBack);
  useLayoutEffect(() => {
    if (!innerBack) return undefined;
    innerBack.current = handler;
    return () => {
      innerBack.current = undefined;
    };
  }, [innerBack, handler]);
};

/**
 * Counts a layer among the open ones while it is visible and the layer that holds it is open. That of a page which
 * another one covers waits for the user's return.
 */
export const useOpenLayer = (isVisible: boolean, onBack: () => void) => {
  const isOpen = useIsShownInFront(use(IsLayerOpen) && isVisible);
  const [id] = useState(() => Symbol());
  const goBack = useEffectEvent(onBack);
  useLayoutEffect(() => {
    if (!isOpen) return undefined;
    setLayers([...layers, { id, goBack: () => goBack() }]);
    return () => setLayers(layers.filter((layer) => layer.id !== id));
  }, [isOpen, id]);
  const isOnTop = useSyncExternalStore(changes.subscribe, () => layers.at(-1)?.id === id);
  return { isOpen, isOnTop };
};
