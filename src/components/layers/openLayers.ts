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
/** The open layers. The last one is on top. */
let layers: { id: symbol; goBack: () => void }[] = [];

const setLayers = (next: typeof layers) => {
  layers = next;
  doubleTap.noteSceneChange();
  changes.notify();
};

/** Calls the back handler of the topmost open layer, even if another layer above it is still fading out. */
export const goBackInTopLayer = (): void => layers.at(-1)?.goBack();

/** Returns a function that tells whether a layer has opened since, and still is open. */
export const watchForLayers = (): (() => boolean) => {
  const known = layers;
  return () => layers.some((layer) => !known.includes(layer));
};

/** Calls `goOn` as soon as no layer is open. */
export const whenLayersClosed = (goOn: () => void): void => {
  // When one dialog replaces another, there is no open layer for a moment. So look only afterwards.
  const check = () =>
    queueMicrotask(() => {
      if (layers.length > 0) return;
      stop();
      goOn();
    });
  const stop = changes.subscribe(check);
  check();
};

/** By this the content of a layer can handle the back button itself. */
export const InnerBack = createContext<RefObject<(() => void) | undefined> | null>(null);

/** For pages inside a layer: the back button calls the handler, if there is one, and doesn't close the layer. */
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
 * Registers a layer as open while it is visible, and the layer around it is open. A layer on a page that is covered by
 * another page is hidden until the user returns.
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
