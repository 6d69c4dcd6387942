import { use, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { type GestureResponderEvent, Pressable, type PressableProps, StyleSheet } from 'react-native';
import { IsLayerOpen } from '../layers/openLayers';
import { doubleTap } from './doubleTap';

/** True for a tap or click. In a browser, a press by the keyboard or a screen reader has the `detail` 0. */
const isTap = (event: GestureResponderEvent): boolean => !('detail' in event) || event.detail !== 0;

/**
 * The base of everything that can be pressed. It ignores the second tap of a double tap, and all taps while its layer
 * closes. Meanwhile touches go to what is behind it, so that a list can still be scrolled.
 */
export const Touchable = ({ onPress, style, ...pressable }: PressableProps) => {
  const isLayerOpen = use(IsLayerOpen);
  const [appearedAfterTap] = useState(doubleTap.lastTap);
  const isHeldBack = () => doubleTap.holdsBack(appearedAfterTap);
  const isDeaf = useSyncExternalStore(doubleTap.subscribe, isHeldBack) || !isLayerOpen;
  const ownTap = useRef<number>(undefined);
  // If the tap removed this control, as a row of a list, another one is now under the finger and must ignore a second
  // tap.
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
