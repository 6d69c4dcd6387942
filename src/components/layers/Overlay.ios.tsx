import { useEffect, useEffectEvent } from 'react';
import { FullWindowOverlay } from 'react-native-screens';
import { systemInsets } from '@/platform/screen';
import { AboveKeyboard } from './AboveKeyboard';
import { ModalOverlay } from './ModalOverlay';
import type { OverlayProps } from './Overlay';
import { useMakesWay } from './useMakesWay';

export const overlayInsets = systemInsets;

const OnTheWindow = ({ onBack, onShow, label, children }: OverlayProps) => {
  const isAside = useMakesWay();
  const tellShown = useEffectEvent(() => onShow?.());
  useEffect(() => tellShown(), []);
  return (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={!isAside}>
      <AboveKeyboard aria-label={label} onAccessibilityEscape={onBack} style={isAside && { display: 'none' }}>
        {children}
      </AboveKeyboard>
    </FullWindowOverlay>
  );
};

/**
 * iOS refuses to open a modal while another one opens or closes, and a refused one never shows. So the layers lie
 * on the app's own window, where any number of them may come and go. But the system's own screens come up below them,
 * so that a layer which opens some is a modal all the same.
 */
export const Overlay = (props: OverlayProps) =>
  props.opensSystemScreens ? <ModalOverlay {...props} /> : <OnTheWindow {...props} />;
