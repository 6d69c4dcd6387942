import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** Height of the keyboard on the screen, 0 while none is shown. */
export const useKeyboardHeight = (): number => {
  const [height, setHeight] = useState(() => (Keyboard.isVisible() && Keyboard.metrics()?.height) || 0);
  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', (event) => setHeight(event.endCoordinates.height));
    const hidden = Keyboard.addListener('keyboardDidHide', () => setHeight(0));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  return height;
};
