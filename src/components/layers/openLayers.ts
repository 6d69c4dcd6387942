import { createContext, use, useEffectEvent, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { createListeners } from '@/platform/listeners';
import { doubleTap } from '../buttons/doubleTap';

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

/** Counts a layer among the open ones while it is visible and the layer that holds it is open. */
export const useOpenLayer = (isVisible: boolean, onBack: () => void) => {
  const isOpen = use(IsLayerOpen) && isVisible;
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
