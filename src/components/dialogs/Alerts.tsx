import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { Colors } from '@/config/Colors';
import { ScreenDimensions } from '@/platform/screen';
import { NATIVE_DRIVER } from '../layers/useFade';
import { useKeyboardHeight } from '../page/useKeyboardHeight';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';

export interface AlertsHandle {
  /** Shows a text that fades out within `duration`. It is placed above the keyboard, unless `marginTop` is given. */
  startAlert(text: string | number, duration?: number, onEnd?: (() => void) | null, marginTop?: number): void;
}

interface Toast {
  text: string | number;
  duration: number;
  onEnd?: (() => void) | null;
  marginTop?: number;
  /**
   * Counts the toasts. With a new number the text is drawn anew, so that screen readers also announce a text that is
   * repeated.
   */
  showing: number;
}

const SHORTEST = 2000;
const PER_CHARACTER = 150;
/** How long a text stays: as long as it takes to read. */
export const durationOf = (text: string | number): number =>
  Math.max(SHORTEST, PER_CHARACTER * String(text).length);

/**
 * The toast's distance from the bottom. With it two lines of text cover neither the tab bar or main button below, nor
 * a form above.
 */
const ABOVE_BOTTOM = 185;
const { width, height } = ScreenDimensions;

/** A toast for one screen. */
export const Alerts = ({ ref }: { ref?: Ref<AlertsHandle> }) => {
  const [toast, setToast] = useState<Toast>();
  const [opacity] = useState(() => new Animated.Value(0));
  const keyboardHeight = useKeyboardHeight();
  const isGone = useRef(false);
  const showings = useRef(0);

  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
      opacity.stopAnimation();
    };
  }, [opacity]);

  useImperativeHandle(ref, () => ({
    startAlert(text, duration = durationOf(text), onEnd, marginTop) {
      opacity.setValue(1);
      showings.current += 1;
      setToast({ text, duration, onEnd, marginTop, showing: showings.current });
    },
  }));

  // The time runs only from when the text is drawn. Otherwise a page that takes long to open would use it up.
  useEffect(() => {
    if (!toast) return;
    Animated.timing(opacity, {
      toValue: 0,
      duration: toast.duration,
      easing: Easing.in(Easing.poly(10)),
      useNativeDriver: NATIVE_DRIVER,
    }).start(({ finished }) => {
      if (isGone.current) return;
      if (finished) setToast(undefined);
      toast.onEnd?.();
    });
  }, [toast, opacity]);

  if (!toast) return null;
  const top = toast.marginTop ?? height - keyboardHeight - ABOVE_BOTTOM;
  return (
    <Animated.View testID="toast" style={[styles.toast, { top, opacity }]}>
      <ButtonsRow
        key={toast.showing}
        role="alert"
        size={Sizes.normal}
        color={Colors.white}
        viewStyles={styles.box}
      >
        {toast.text}
      </ButtonsRow>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  toast: {
    position: 'absolute',
    left: 0.05 * width,
    right: 0.05 * width,
    zIndex: 1,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  box: {
    paddingHorizontal: 0.03 * width,
    paddingVertical: 0.02 * width,
    borderRadius: Sizes.skyline,
    backgroundColor: Colors.DarkGray,
  },
});
