import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, type ColorValue, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/config/Colors';
import { now } from '@/platform/clock';
import { Overlay, type OverlayProps, overlayInsets } from './Overlay';
import { useFade } from './useFade';

/** How far the content rises while it appears. */
const RISE = 24;

/** Two taps within this time are a double tap: a layer that the first has opened does not hear the second. */
const DOUBLE_TAP = 300;

export interface ModalsProps extends Pick<OverlayProps, 'label' | 'onShow'> {
  /** False draws nothing. */
  isVisible?: boolean;
  /** False makes a tap beside the content do nothing. */
  cancelable?: boolean;
  /** Called by a tap beside the content and by the back button of the phone. */
  cancel?: () => void;
  /** The back button does nothing then. */
  disableBack?: boolean;
  backgroundColor?: ColorValue;
  backgroundColorEdge?: ColorValue;
  justifyContent?: ViewStyle['justifyContent'];
  /** How far the content rises while it appears. */
  rise?: number;
  children?: ReactNode;
}

/** The layer under every dialog and sheet: a dimmed screen with the content on it. */
export const Modals = ({
  isVisible = true,
  cancelable = true,
  cancel,
  disableBack,
  backgroundColor = Colors.translucent,
  backgroundColorEdge = Colors.translucent,
  justifyContent,
  rise = RISE,
  label,
  onShow,
  children,
}: ModalsProps) => {
  const { isDrawn, progress } = useFade(isVisible);
  const openedAt = useRef(0);
  useEffect(() => {
    if (isVisible) openedAt.current = now();
  }, [isVisible]);
  if (!isDrawn) return null;
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [rise, 0] });
  return (
    <Overlay label={label} onShow={onShow} onBack={() => isVisible && !disableBack && cancel?.()}>
      <Animated.View
        style={[styles.layer, { opacity: progress, pointerEvents: isVisible ? 'auto' : 'none' }]}
        onStartShouldSetResponderCapture={() => now() - openedAt.current < DOUBLE_TAP}
      >
        <View style={StyleSheet.absoluteFill}>
          <View style={{ height: overlayInsets.top, backgroundColor: backgroundColorEdge }} />
          <View style={[styles.layer, { backgroundColor }]} />
          <View style={{ height: overlayInsets.bottom, backgroundColor: backgroundColorEdge }} />
        </View>
        <View
          style={StyleSheet.absoluteFill}
          onStartShouldSetResponder={() => true}
          onResponderRelease={cancelable ? cancel : undefined}
        />
        <Animated.View style={[styles.content, { justifyContent, transform: [{ translateY }] }]}>
          {children}
        </Animated.View>
      </Animated.View>
    </Overlay>
  );
};

const styles = StyleSheet.create({
  layer: { flex: 1 },
  content: {
    flex: 1,
    marginTop: overlayInsets.top,
    marginBottom: overlayInsets.bottom,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
});
