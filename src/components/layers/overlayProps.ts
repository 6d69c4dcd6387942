import type { ReactNode } from 'react';

export interface OverlayProps {
  /** False while the layer closes, or while another one is above it. */
  isOnTop: boolean;
  /** Called by the phone's back button. The page below doesn't get it. */
  onBack: () => void;
  /** The layer's name for screen readers. */
  label?: string;
  /**
   * True if its content can open a screen of the system by itself, as a video that fills the screen or a web page with
   * a question.
   */
  opensSystemScreens?: boolean;
  children: ReactNode;
}
