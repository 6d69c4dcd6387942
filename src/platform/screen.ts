import { Dimensions } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

const { width, height } = Dimensions.get('window');

/** The height of the system's bars above and below. The app fills the whole screen and lies behind them. */
export const systemInsets = initialWindowMetrics?.insets ?? { top: 0, bottom: 0 };

/** The screen's size in layout units and the height of its top system inset, read once at start. */
export const ScreenDimensions = {
  width,
  height,
  safeAreaHeight: systemInsets.top,
};
