import { deviceOS, osMajorVersion } from '@/platform/device';
import { ScreenDimensions } from '@/platform/screen';

const DESIGN_WIDTH = 375;
const DESIGN_HEIGHT = 812;

export const getRelativelyWidth = (designWidth: number): number =>
  (designWidth * ScreenDimensions.width) / DESIGN_WIDTH;

/** A type size that shrinks on a screen narrower than the design's, and never grows. */
export const fitToWidth = (size: number): number => Math.min(size, Math.round(getRelativelyWidth(size)));

export const getRelativelyHeight = (designHeight: number): number =>
  (designHeight * ScreenDimensions.height) / DESIGN_HEIGHT;

/** Systems that don't keep content clear of the status bar themselves need this margin above a header. */
export const getHeaderMarginTop = (): number =>
  deviceOS() === 'ios' && osMajorVersion() < 11 ? ScreenDimensions.safeAreaHeight : 0;
