import {
  createStackNavigator,
  type StackCardInterpolatedStyle,
  type StackCardInterpolationProps,
  type StackNavigationOptions,
} from '@react-navigation/stack';
import { Animated } from 'react-native';
import { hasDevHandles } from '@/config/settings';
import { rootRoutes } from '@/managers/rootRoutes';
import type { RouteParams } from '@/managers/routeParams';
import { LoadingPage } from './LoadingPage';
import { pageBySubject } from './pageBySubject';
import { ScreenByName } from './ScreenByName';
import { screens } from './screens';
import { AppStudent, AppTutor, AppTutorAfterLogin } from './tabs/navigators';

const Stack = createStackNavigator<RouteParams>();

const rootScreens = {
  ...screens,
  LoadingPage: () => LoadingPage,
  AfterLoginTutorMain: () => AppTutorAfterLogin,
  AfterLoginStudentMain: () => AppStudent,
  BeforeLoginTutorMain: () => AppTutor,
};

/** The page drops into place from almost a full screen above, and rises a little when another page covers it. */
const CardStyleforRevealFromTopAndroid = ({
  current,
  next,
  inverted,
  layouts: { screen },
}: StackCardInterpolationProps): StackCardInterpolatedStyle => {
  const drop = current.progress.interpolate({
    inputRange: [0, 1],
    outputRange: [-0.959 * screen.height, 0],
    extrapolate: 'clamp',
  });
  const rise = next
    ? next.progress.interpolate({
        inputRange: [0, 1],
        outputRange: [0, -0.02 * screen.height],
        extrapolate: 'clamp',
      })
    : new Animated.Value(0);
  return {
    cardStyle: {
      transform: [
        { translateY: Animated.multiply(drop, inverted) },
        { translateY: Animated.multiply(rise, inverted) },
      ],
    },
    overlayStyle: {
      opacity: current.progress.interpolate({
        inputRange: [0, 0.36, 1],
        outputRange: [0, 0.1, 0.1],
        extrapolate: 'clamp',
      }),
    },
  };
};

const pageOptions: StackNavigationOptions = {
  headerShown: false,
  gestureEnabled: false,
  animation: 'slide_from_right',
  // Keeps a page as high as the screen, so that its content scrolls. Browsers would let the page grow.
  cardStyle: { flex: 1 },
};

interface RootNavigatorProps {
  /** The role choice drops in from above while the app has just been opened. */
  hasJustOpened: boolean;
}

/** Every full-screen page of the app, and the tab navigators. */
export const RootNavigator = ({ hasJustOpened }: RootNavigatorProps) => (
  <Stack.Navigator initialRouteName="LoadingPage" screenOptions={pageOptions} screenLayout={pageBySubject}>
    {rootRoutes.map((route) => (
      <Stack.Screen
        key={route}
        name={route}
        getComponent={rootScreens[route]}
        options={
          route === 'StartPage' && hasJustOpened
            ? { cardStyleInterpolator: CardStyleforRevealFromTopAndroid }
            : undefined
        }
      />
    ))}
    {hasDevHandles && <Stack.Screen name="ScreenByName" component={ScreenByName} />}
  </Stack.Navigator>
);
