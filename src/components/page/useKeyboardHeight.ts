import { useEffect, useState } from 'react';
import { Keyboard, type KeyboardEvent, Platform } from 'react-native';
import { systemInsets } from '@/platform/screen';

/** iOS reports the keyboard before it moves, Android only afterwards. */
const [SHOW, HIDE] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** Android's height of the keyboard lacks the navigation bar below it. */
const fromScreenEdge = (height = 0): number =>
  height > 0 && Platform.OS === 'android' ? height + systemInsets.bottom : height;

/** The height of the keyboard, from the lower edge of the screen; 0 while it is closed. */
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
