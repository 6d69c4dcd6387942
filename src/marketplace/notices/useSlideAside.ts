import { type Ref, useImperativeHandle, useState } from 'react';
import { Animated } from 'react-native';
import { NATIVE_DRIVER } from '@/components/layers/useFade';

/** By these a page moves its floating button aside while its list is scrolled. */
export interface FloatingButtonHandle {
  /** Slides the button partly off the screen. */
  moveRight(): void;
  /** Brings it back. */
  moveLeft(): void;
}

const ASIDE = -34;
const DURATION = 400;

export const useSlideAside = (ref: Ref<FloatingButtonHandle> | undefined, aside = ASIDE): Animated.Value => {
  const [offset] = useState(() => new Animated.Value(0));
  const moveTo = (toValue: number) => () =>
    Animated.timing(offset, { toValue, duration: DURATION, useNativeDriver: NATIVE_DRIVER }).start();
  useImperativeHandle(ref, () => ({ moveRight: moveTo(aside), moveLeft: moveTo(0) }));
  return offset;
};
