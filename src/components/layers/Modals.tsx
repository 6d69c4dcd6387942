import { type ReactNode, useRef } from 'react';
import { Animated, type ColorValue, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/config/Colors';
import { Touchable } from '../buttons/Touchable';
import { Overlay, overlayInsets } from './Overlay';
import { goBackInTopLayer, InnerBack, IsLayerOpen, useOpenLayer } from './openLayers';
import type { OverlayProps } from './overlayProps';
import { useFade } from './useFade';

const RISE = 24;

export interface ModalsProps extends Pick<OverlayProps, 'label' | 'opensSystemScreens'> {
  /** False hides the layer. */
  isVisible?: boolean;
  /** If false, a tap beside the content does nothing. */
  cancelable?: boolean;
  /** Called by a tap beside the content, and by the phone's back button. */
  cancel?: () => void;
  /** If true, the back button does nothing. */
  disableBack?: boolean;
  backgroundColor?: ColorValue;
  backgroundColorEdge?: ColorValue;
  justifyContent?: ViewStyle['justifyContent'];
  /** How far the content rises while it appears. */
  rise?: number;
  children?: ReactNode;
}

/** The base of every dialog and sheet: a dimmed screen with the content on it. While it fades out it ignores input. */
export const Modals = ({
  isVisible = true,
  cancelable = true,
  cancel,
  disableBack,
  backgroundColor = Colors.translucent,
  backgroundColorEdge = Colors.translucent,
  justifyContent,
  rise = RISE,
  children,
  ...overlay
}: ModalsProps) => {
  const innerBack = useRef<() => void>(undefined);
  const { isOpen, isOnTop } = useOpenLayer(
    isVisible,
    () => !disableBack && (innerBack.current ?? cancel)?.(),
  );
  const { isDrawn, progress } = useFade(isOpen);
  if (!isDrawn) return null;
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [rise, 0] });
  return (
    <Overlay {...overlay} isOnTop={isOnTop} onBack={goBackInTopLayer}>
      <Animated.View style={[styles.layer, { opacity: progress }]}>
        <IsLayerOpen value={isOpen}>
          <View style={StyleSheet.absoluteFill}>
            <View style={{ height: overlayInsets.top, backgroundColor: backgroundColorEdge }} />
            <View style={[styles.layer, { backgroundColor }]} />
            <View style={{ height: overlayInsets.bottom, backgroundColor: backgroundColorEdge }} />
          </View>
          <Touchable
            testID="backdrop"
            accessible={false}
            tabIndex={-1}
            style={styles.backdrop}
            onPress={() => cancelable && cancel?.()}
          />
          <Animated.View style={[styles.content, { justifyContent, transform: [{ translateY }] }]}>
            <InnerBack value={innerBack}>{children}</InnerBack>
          </Animated.View>
        </IsLayerOpen>
        {!isOpen && <View style={StyleSheet.absoluteFill} onStartShouldSetResponder={() => true} />}
      </Animated.View>
    </Overlay>
  );
};

const styles = StyleSheet.create({
  layer: { flex: 1 },
  backdrop: { ...StyleSheet.absoluteFill, cursor: 'auto', outlineWidth: 0 },
  content: {
    flex: 1,
    marginTop: overlayInsets.top,
    marginBottom: overlayInsets.bottom,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
});
