import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useFocusEffect } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { mainTabsReached } from '@/managers/deepLinks';
import { deviceOS } from '@/platform/device';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { StorageKeys } from '@/session/storageKeys';
import { pageBySubject } from '../pageBySubject';
import { screens } from '../screens';
import type { TabRow, TabsDescription } from './description';
import { shiftAndFade } from './shiftAndFade';
import { TabBar } from './TabBar';

const TAB_CHANGE = 400;
/** The back swipe begins here, in points from the edge: further in lie the thumbs of sliders. */
const SWIPE_EDGE = 20;

const Tabs = createBottomTabNavigator();
const Stack = createStackNavigator();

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

/** A tab navigator as its description says. It remembers the tab in front, where the next start goes on. */
export const TabNavigator = ({ description }: { description: TabsDescription }) => {
  useFocusEffect(mainTabsReached);
  return (
    <Tabs.Navigator
      tabBar={(props) => <TabBar {...props} description={description} />}
      screenListeners={({ route }) => ({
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
