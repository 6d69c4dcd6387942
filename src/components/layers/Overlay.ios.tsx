import { useEffect, useEffectEvent } from 'react';
import { FullWindowOverlay } from 'react-native-screens';
import { systemInsets } from '@/platform/screen';
import { AboveKeyboard } from './AboveKeyboard';
import type { OverlayProps } from './Overlay';

export const overlayInsets = systemInsets;

/**
 * iOS refuses to open a modal while another one opens or closes, and a refused one never shows. So the layers lie
 * on the app's own window, where any number of them may come and go.
 */
export const Overlay = ({ onBack, onShow, label, children }: OverlayProps) => {
  const tellShown = useEffectEvent(() => onShow?.());
  useEffect(() => tellShown(), []);
  return (
    <FullWindowOverlay>
      <AboveKeyboard aria-label={label} onAccessibilityEscape={onBack}>
        {children}
      </AboveKeyboard>
    </FullWindowOverlay>
  );
};
