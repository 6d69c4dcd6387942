import { Modal } from 'react-native';
import { AboveKeyboard } from './AboveKeyboard';
import type { OverlayProps } from './overlayProps';

/** A layer made with the system's own modal. */
export const ModalOverlay = ({ onBack, label, children }: OverlayProps) => (
  <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={onBack} aria-label={label}>
    <AboveKeyboard>{children}</AboveKeyboard>
  </Modal>
);
