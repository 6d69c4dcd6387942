import { Dimensions } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

const { width, height } = Dimensions.get('window');

/** What the system's own bars cover of the screen, which the app fills from edge to edge on both systems. */
export const systemInsets = initialWindowMetrics?.insets ?? { top: 0, bottom: 0 };

/** The screen's size in layout units and the height of its top system inset, read once at start. */
export const ScreenDimensions = {
  width,
  height,
  safeAreaHeight: systemInsets.top,
};
