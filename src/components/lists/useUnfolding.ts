import { useEffect, useState } from 'react';
import { Animated } from 'react-native';

const DURATION = 200;

/** An animated value that goes to 1 while something opens, and back to 0 while it closes. */
export const useUnfolding = (isOpen: boolean) => {
  const [progress] = useState(() => new Animated.Value(Number(isOpen)));
  const [restsOpen, setRestsOpen] = useState<boolean | undefined>(isOpen);
  const isMoving = restsOpen !== isOpen;

  useEffect(() => {
    if (!isMoving) return;
    setRestsOpen(undefined);
    const move = Animated.timing(progress, {
      toValue: Number(isOpen),
      duration: DURATION,
      useNativeDriver: false,
    });
    move.start(({ finished }) => finished && setRestsOpen(isOpen));
    return move.stop;
  }, [isOpen, isMoving, progress]);

  return { progress, isMoving };
};
