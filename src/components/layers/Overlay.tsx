import type { ReactNode } from 'react';
import { systemInsets } from '@/platform/screen';
import { ModalOverlay } from './ModalOverlay';

export interface OverlayProps {
  /** False while it closes or another layer lies over it. */
  isOnTop: boolean;
  /** The back button of the phone. An open layer takes it, so that the screen below never hears of it. */
  onBack: () => void;
  /** Once a field in the layer can take the focus. */
  onShow?: () => void;
  /** What a screen reader calls the layer. */
  label?: string;
  /** Its content brings up screens of the system by itself: a video fills the screen, or a web page asks a question. */
  opensSystemScreens?: boolean;
  children: ReactNode;
}

/** What the layer covers of the system's own edges. */
export const overlayInsets = systemInsets;

/** A layer over the whole screen, shown while it is drawn; the newest lies on top. */
export const Overlay = ModalOverlay;
