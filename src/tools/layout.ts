import { deviceOS, osMajorVersion } from '@/platform/device';
import { ScreenDimensions } from '@/platform/screen';

const DESIGN_WIDTH = 375;
const DESIGN_HEIGHT = 812;

export const getRelativelyWidth = (designWidth: number): number =>
  (designWidth * ScreenDimensions.width) / DESIGN_WIDTH;

/** A font size that shrinks on screens narrower than the design's, and never grows. */
export const fitToWidth = (size: number): number => Math.min(size, Math.round(getRelativelyWidth(size)));

export const getRelativelyHeight = (designHeight: number): number =>
  (designHeight * ScreenDimensions.height) / DESIGN_HEIGHT;

/** The margin above a header on old systems that let the status bar cover the content. */
export const getHeaderMarginTop = (): number =>
  deviceOS() === 'ios' && osMajorVersion() < 11 ? ScreenDimensions.safeAreaHeight : 0;
