import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';
import { Keyboard, Platform, type ScrollViewInstance, type ViewInstance } from 'react-native';
import { focusedField } from '@/platform/focusedField';

/** The distance between a field and the keyboard, for the field's frame. */
const GAP = 12;

const placeOf = (view: ViewInstance): Promise<{ top: number; bottom: number }> =>
  new Promise((resolve) => {
    view.measureInWindow((_x, top, _width, height) => resolve({ top, bottom: top + height }));
  });

const bringIntoSight = async (scroller: ScrollViewInstance, keyboardTop: number): Promise<void> => {
  const field = focusedField();
  const frame = scroller.getNativeScrollRef();
  if (!field || !frame) return;
  const [{ bottom }, room] = await Promise.all([placeOf(field), placeOf(frame)]);
  if (bottom + GAP <= room.bottom) return;
  // React Native assumes that the scroll view reaches from the top of the screen to the keyboard. So add what is above
  // and below it.
  const around = room.top + (keyboardTop - room.bottom);
  scroller.getScrollResponder().scrollResponderScrollNativeHandleToKeyboard(field, around + GAP, true);
};

/**
 * Scrolls to the focused field on an iPhone, where it could stay hidden behind the keyboard. Pass the `ref` to the
 * scroll view.
 */
export const useFieldInSight = () => {
  const ref = useRef<ScrollViewInstance>(null);
  const page = use(NavigationContext);
  useEffect(() => {
    if (Platform.OS !== 'ios') return undefined;
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => {
      if (ref.current && page?.isFocused() !== false) bringIntoSight(ref.current, endCoordinates.screenY);
    });
    return () => shown.remove();
  }, [page]);
  return ref;
};
