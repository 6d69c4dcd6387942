/*
 * Turns a description into a tab navigator in which each tab holds its own stack of pages. The
 * pages come from `screens`, and `pageBySubject` wraps each one to restart it for another subject
 * and to catch drawing errors. The bar is replaced by `TabBar`, which gets the same description.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useFocusEffect } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useEffect } from 'react';
import { mainTabsReached } from '@/managers/deepLinks';
import { deviceOS } from '@/platform/device';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { StorageKeys } from '@/session/storageKeys';
import { checkLeftPayments } from '../checkLeftPayments';
import { pageBySubject } from '../pageBySubject';
import { screens } from '../screens';
import type { TabRow, TabsDescription } from './description';
import { shiftAndFade } from './shiftAndFade';
import { TabBar } from './TabBar';

/**
 * Length of the change between tabs, in milliseconds.
 */
const TAB_CHANGE = 400;
/** How far from the screen's edge, in points, a swipe back can begin. Further in it would move sliders. */
const SWIPE_EDGE = 20;

/**
 * Both navigators are made once, outside the components. Made during a render, they would be new
 * component types each time, and the open pages would lose their state.
 */
const Tabs = createBottomTabNavigator();
const Stack = createStackNavigator();

/**
 * The first route in `stack` is the page that the tab opens with. 'never' is tested first because
 * only the object form has `exceptOn`.
 */
const TabStack = ({ tab: { stack, swipeBack } }: { tab: TabRow }) => (
  <Stack.Navigator
    screenLayout={pageBySubject}
    screenOptions={({ route }) => ({
      headerShown: false,
      animation: deviceOS() === 'ios' ? 'slide_from_right' : 'none',
      gestureEnabled: swipeBack !== 'never' && !swipeBack.exceptOn.includes(route.name),
      gestureResponseDistance: SWIPE_EDGE,
      cardStyle: { flex: 1 },
    })}
  >
    {stack.map((route) => (
      <Stack.Screen key={route} name={route} getComponent={screens[route]} />
    ))}
  </Stack.Navigator>
);

/** A tab navigator made from its description. It stores the tab in front, so that the next start opens it. */
export const TabNavigator = ({ description }: { description: TabsDescription }) => {
  // The function is the same on each render, so it runs when the tabs gain focus and not on every
  // redraw.
  useFocusEffect(mainTabsReached);
  // Runs once per mount. `void` drops the result, which React would otherwise take for a cleanup
  // function.
  useEffect(() => void checkLeftPayments(), []);
  return (
    <Tabs.Navigator
      tabBar={(props) => <TabBar {...props} description={description} />}
      screenListeners={({ route }) => ({
        // Stores the tab's route, not the page open inside it.
        focus: () => void AsyncStorageManager.save(StorageKeys.lastSeenPage, route.name),
      })}
      screenOptions={{
        headerShown: false,
        lazy: !description.buildsAllStacks,
        animation: 'shift',
        sceneStyleInterpolator: shiftAndFade,
        transitionSpec: { animation: 'timing', config: { duration: TAB_CHANGE } },
      }}
    >
      {description.tabs.map((tab) => (
        <Tabs.Screen key={tab.route} name={tab.route}>
          {() => <TabStack tab={tab} />}
        </Tabs.Screen>
      ))}
    </Tabs.Navigator>
  );
};
