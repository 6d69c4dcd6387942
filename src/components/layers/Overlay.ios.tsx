import { FullWindowOverlay } from 'react-native-screens';
import { systemInsets } from '@/platform/screen';
import { AboveKeyboard } from './AboveKeyboard';
import { ModalOverlay } from './ModalOverlay';
import type { OverlayProps } from './overlayProps';
import { useMakesWay } from './useMakesWay';

export const overlayInsets = systemInsets;

const OnTheWindow = ({ onBack, label, children }: OverlayProps) => {
  const isAside = useMakesWay();
  return (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={!isAside}>
      <AboveKeyboard aria-label={label} onAccessibilityEscape={onBack} style={isAside && { display: 'none' }}>
        {children}
      </AboveKeyboard>
    </FullWindowOverlay>
  );
};

/**
 * iOS can't open a modal while another one opens or closes; the new one would never appear. So layers are drawn on the
 * app's own window. But there the system's own screens would open behind them, so a layer that opens such screens is a
 * modal.
 */
export const Overlay = (props: OverlayProps) =>
  props.opensSystemScreens ? <ModalOverlay {...props} /> : <OnTheWindow {...props} />;
