import { useEffect, useState } from 'react';
import { Keyboard, type KeyboardEvent, Platform } from 'react-native';
import { systemInsets } from '@/platform/screen';

/** iOS tells of the keyboard before it moves, Android only afterwards. */
const [SHOW, HIDE] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** Android leaves its navigation bar, which lies below the keyboard, out of the height that it tells. */
const fromScreenEdge = (height = 0): number =>
  height > 0 && Platform.OS === 'android' ? height + systemInsets.bottom : height;

/** How far the keyboard reaches up from the lower edge of the screen, 0 while none is shown. */
export const useKeyboardHeight = (): number => {
  const [height, setHeight] = useState(() =>
    Keyboard.isVisible() ? fromScreenEdge(Keyboard.metrics()?.height) : 0,
  );
  useEffect(() => {
    const follow = (event: KeyboardEvent, told: number) => {
      if (Platform.OS === 'ios') Keyboard.scheduleLayoutAnimation(event);
      setHeight(fromScreenEdge(told));
    };
    const shown = Keyboard.addListener(SHOW, (event) => follow(event, event.endCoordinates.height));
    const hidden = Keyboard.addListener(HIDE, (event) => follow(event, 0));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  return height;
};
