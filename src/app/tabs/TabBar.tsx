/*
 * Draws the row of tab buttons and decides what a press does. `TabNavigator` passes in the
 * navigator's state with the description of the tabs. From that state `TabBar` works out, on each
 * render, which tab is in front, whether the bar shows and which tabs are at their first page. The
 * buttons and their icons get these results as props and keep no state here.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { CommonActions } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { TabRow, TabsDescription } from './description';
import { MARKED } from './tabIcon';
import { topPage } from './tabState';

interface TabBarProps extends BottomTabBarProps {
  description: TabsDescription;
}

interface TabButtonProps {
  tab: TabRow;
  focused: boolean;
  isTall?: boolean;
  tabsAtRoot: string[];
  onPress: () => void;
}

/**
 * The marker strip is drawn on tall tabs even without focus, but has a colour only with it. The
 * highlighted style comes last in the list, so its colour wins over the focused one.
 */
const TabButton = ({ tab, focused, isTall, tabsAtRoot, onPress }: TabButtonProps) => {
  const { label, Icon } = tab;
  const text = t(label.tx);
  return (
    <Touchable
      role="tab"
      aria-label={text}
      aria-selected={focused}
      style={[styles.tab, isTall && styles.tallTab]}
      onPress={onPress}
    >
      {isTall && <View style={[styles.marker, focused && styles.marked]} />}
      <Icon focused={focused} tabsAtRoot={tabsAtRoot} />
      <Text
        style={[styles.label, focused && styles.focusedLabel, label.highlighted && styles.highlightedLabel]}
      >
        {text}
      </Text>
    </Touchable>
  );
};

/** The tab bar. It shows on the first page of each tab, and hides while another page is open above it. */
export const TabBar = ({ state, navigation, description }: TabBarProps) => {
  const { bottom } = useSafeAreaInsets();
  const current = state.routes[state.index];
  // The hook above must stay before this return, since hooks have to run on every render.
  if (!current) return null;
  // The tab's own name is added to the list, so its first page shows the bar even if
  // `pagesWithBar` leaves it out.
  const isShown = [current.name, ...description.pagesWithBar].includes(topPage(current));

  // A tab counts as being at its first page when its top page has the tab's own name. A tab that
  // isn't drawn yet counts too, unless it was asked to open another page.
  const tabsAtRoot = state.routes.filter((route) => topPage(route) === route.name).map(({ name }) => name);
  // The tab's own action runs before the navigation. With 'allTabs', a tab that has further pages
  // open replaces the whole state, so the others start afresh too; index 0 points into the list of
  // one route, not at a place in the bar. If the tab is already at its first page, it is only
  // brought to the front. With 'thisTab', `pop` goes back to the first page instead of adding a
  // second copy.
  const press = ({ route, pressEvent, onPress, resets }: TabRow) => {
    AnalyticsManager.logEvent(pressEvent);
    onPress?.();
    if (resets === 'allTabs' && !tabsAtRoot.includes(route))
      navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: route }] }));
    else navigation.navigate(route, resets === 'thisTab' ? { screen: route, pop: true } : undefined);
  };

  return (
    <View role="tablist" style={[styles.bar, { paddingBottom: bottom }, !isShown && styles.hidden]}>
      {description.tabs.map((tab) => (
        <TabButton
          key={tab.route}
          tab={tab}
          focused={tab.route === current.name}
          isTall={description.isTall}
          tabsAtRoot={tabsAtRoot}
          onPress={() => press(tab)}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: Colors.white,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.horizontalDivider,
  },
  /** The hidden bar is still drawn, as its badges must go on listening. */
  hidden: { display: 'none' },
  tab: { flex: 1, height: 58, alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 6, gap: 3 },
  tallTab: { height: 75, justifyContent: 'center', paddingBottom: 0, gap: 5 },
  marker: { position: 'absolute', top: 0, left: 0, right: 0, height: 5 },
  marked: { backgroundColor: MARKED },
  label: { fontSize: 14, color: Colors.TabGray },
  focusedLabel: { color: Colors.Logo },
  highlightedLabel: { color: '#FFDF00', fontWeight: 'bold', marginBottom: 10 },
});
