import { useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';

const FADE_IN = 180;
const FADE_OUT = 120;

/** Whether animations can run outside JavaScript, as they do on phones. */
export const NATIVE_DRIVER = Platform.OS !== 'web';

/** Keeps a layer drawn until it has faded out. `progress` goes from 0 to 1 when it opens, and back when it closes. */
export const useFade = (isVisible: boolean) => {
  const [progress] = useState(() => new Animated.Value(0));
  const [isDrawn, setIsDrawn] = useState(isVisible);
  if (isVisible && !isDrawn) setIsDrawn(true);

  useEffect(() => {
    if (!isDrawn) return undefined;
    const fade = Animated.timing(progress, {
      toValue: isVisible ? 1 : 0,
      duration: isVisible ? FADE_IN : FADE_OUT,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: NATIVE_DRIVER,
    });
    fade.start(({ finished }) => {
      if (finished && !isVisible) setIsDrawn(false);
    });
    return () => fade.stop();
  }, [isVisible, isDrawn, progress]);

  return { isDrawn, progress };
};
