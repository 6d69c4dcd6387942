import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { FullWindowOverlay } from 'react-native-screens';
import { useKeyboardHeight } from '../page/useKeyboardHeight';
import type { OverlayProps } from './Overlay';

export const overlayInsets = initialWindowMetrics?.insets ?? { top: 0, bottom: 0 };

/**
 * iOS refuses to open a modal while another one opens or closes, and a refused one never shows. So the layers lie
 * on the app's own window, where any number of them may come and go.
 */
export const Overlay = ({ onBack, onShow, label, children }: OverlayProps) => {
  const paddingBottom = useKeyboardHeight();
  const tellShown = useEffectEvent(() => onShow?.());
  useEffect(() => tellShown(), []);
  return (
    <FullWindowOverlay>
      <View
        style={[StyleSheet.absoluteFill, { paddingBottom }]}
        aria-label={label}
        onAccessibilityEscape={onBack}
      >
        {children}
      </View>
    </FullWindowOverlay>
  );
};
