import { Dimensions } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

const { width, height } = Dimensions.get('window');

/** The screen's size in layout units and the height of its top system inset, read once at start. */
export const ScreenDimensions = {
  width,
  height,
  safeAreaHeight: initialWindowMetrics?.insets.top ?? 0,
};
