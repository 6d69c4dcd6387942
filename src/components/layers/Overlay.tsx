import { systemInsets } from '@/platform/screen';
import { ModalOverlay } from './ModalOverlay';

/** The height of the system's bars that the layer covers. */
export const overlayInsets = systemInsets;

/** A layer over the whole screen, visible as long as it is drawn. The newest one is on top. */
export const Overlay = ModalOverlay;
