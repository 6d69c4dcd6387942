import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { NATIVE_DRIVER } from '../layers/useFade';

const STEPS = [
  { toValue: 2, duration: 200 },
  { toValue: -1, duration: 350 },
  { toValue: 0, duration: 200 },
];

/** An offset that moves up and down while its page is in front, to draw attention to a mark. */
export const useBounce = (): Animated.Value => {
  const [offset] = useState(() => new Animated.Value(0));
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    const moves = STEPS.map((step) =>
      Animated.timing(offset, { ...step, isInteraction: false, useNativeDriver: NATIVE_DRIVER }),
    );
    const bounce = Animated.loop(Animated.sequence(moves));
    bounce.start();
    return () => bounce.stop();
  }, [isFocused, offset]);
  return offset;
};
