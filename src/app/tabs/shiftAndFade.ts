import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';

const SHIFT = 50;

/**
 * A tab slides aside as it fades out, and returns to its place when it is invisible. Beside the screen it would let a
 * browser scroll sideways.
 */
export const shiftAndFade: BottomTabNavigationOptions['sceneStyleInterpolator'] = ({
  current: { progress },
}) => ({
  sceneStyle: {
    opacity: progress.interpolate({ inputRange: [-1, 0, 1], outputRange: [0, 1, 0] }),
    transform: [
      {
        translateX: progress.interpolate({
          inputRange: [-1, -0.99, 0.99, 1],
          outputRange: [0, -SHIFT, SHIFT, 0],
        }),
      },
    ],
  },
});
