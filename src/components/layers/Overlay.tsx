import type { ReactNode } from 'react';
import { Modal } from 'react-native';
import { systemInsets } from '@/platform/screen';
import { AboveKeyboard } from './AboveKeyboard';

export interface OverlayProps {
  /** False while it closes or another layer lies over it. */
  isOnTop: boolean;
  /** The back button of the phone. An open layer takes it, so that the screen below never hears of it. */
  onBack: () => void;
  /** Once a field in the layer can take the focus. */
  onShow?: () => void;
  /** What a screen reader calls the layer. */
  label?: string;
  children: ReactNode;
}

/** What the layer covers of the system's own edges. */
export const overlayInsets = systemInsets;

/** A layer over the whole screen, shown while it is drawn; the newest lies on top. */
export const Overlay = ({ onBack, onShow, label, children }: OverlayProps) => (
  <Modal
    transparent
    statusBarTranslucent
    navigationBarTranslucent
    onRequestClose={onBack}
    onShow={onShow}
    aria-label={label}
  >
    <AboveKeyboard>{children}</AboveKeyboard>
  </Modal>
);
