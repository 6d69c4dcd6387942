import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { NATIVE_DRIVER } from '../layers/useFade';

const SWOLLEN = 1.1;
const LEG = 500;

/** A scale that grows and shrinks while its page is in front, to draw attention to a button. */
export const usePulse = (startScale = 1): Animated.Value => {
  const [scale] = useState(() => new Animated.Value(startScale));
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    const runTo = (toValue: number) =>
      Animated.timing(scale, { toValue, duration: LEG, useNativeDriver: NATIVE_DRIVER }).start(
        ({ finished }) => finished && runTo(toValue === 1 ? SWOLLEN : 1),
      );
    runTo(SWOLLEN);
    return () => scale.stopAnimation();
  }, [isFocused, scale]);
  return scale;
};
