import { use, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { type GestureResponderEvent, Pressable, type PressableProps, StyleSheet } from 'react-native';
import { IsLayerOpen } from '../layers/openLayers';
import { doubleTap } from './doubleTap';

/** A browser reports a press by a key or by a screen reader without a count of clicks. */
const isTap = (event: GestureResponderEvent): boolean => !('detail' in event) || event.detail !== 0;

/**
 * What every control is made of: deaf in a closing layer and to the second half of a double tap. While it is deaf, touches
 * pass it by, so that a list under it scrolls.
 */
export const Touchable = ({ onPress, style, ...pressable }: PressableProps) => {
  const isLayerOpen = use(IsLayerOpen);
  const [appearedAfterTap] = useState(doubleTap.lastTap);
  const isHeldBack = () => doubleTap.holdsBack(appearedAfterTap);
  const isDeaf = useSyncExternalStore(doubleTap.subscribe, isHeldBack) || !isLayerOpen;
  const ownTap = useRef<number>(undefined);
  // A row that a tap has taken out of a list leaves the next one under the finger.
  useEffect(
    () => () => {
      if (ownTap.current === doubleTap.lastTap()) doubleTap.noteSceneChange();
    },
    [],
  );

  const press = (event: GestureResponderEvent) => {
    if (!onPress || !isLayerOpen) return;
    if (isTap(event)) {
      if (isHeldBack()) return;
      doubleTap.noteTap();
      ownTap.current = doubleTap.lastTap();
    }
    onPress(event);
  };

  return (
    <Pressable
      {...pressable}
      onPress={press}
      style={(state) => [typeof style === 'function' ? style(state) : style, isDeaf && styles.deaf]}
    />
  );
};

const styles = StyleSheet.create({ deaf: { pointerEvents: 'none' } });
