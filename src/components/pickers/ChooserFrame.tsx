/*
 * Lays out a chooser whose scroll view is keyed by the shown tab: switching tabs mounts a new one,
 * which starts at the top and resets the state inside `children`. The caller holds the ref of the
 * toast and starts its messages.
 */
import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getRelativelyWidth } from '@/tools/layout';
import { Alerts, type AlertsHandle } from '../dialogs/Alerts';
import { Sizes } from '../Sizes';
import { TopTabs, type TopTabsProps } from '../tabs/TopTabs';

interface ChooserFrameProps<Key extends string> extends TopTabsProps<Key> {
  /**
   * Without it no tabs are drawn, but `shown` still keys the scroll view.
   */
  showTabBar?: boolean;
  toast: Ref<AlertsHandle>;
  children: ReactNode;
}

/** A frame with fixed tabs, choices that scroll, and a toast that tells why a tap was refused. */
export const ChooserFrame = <Key extends string>({
  showTabBar,
  toast,
  children,
  ...tabs
}: ChooserFrameProps<Key>) => (
  <View style={styles.frame}>
    {showTabBar && <TopTabs {...tabs} style={{ marginHorizontal: getRelativelyWidth(Sizes.paddingLeft) }} />}
    <ScrollView
      key={tabs.shown}
      bounces={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    >
      {children}
    </ScrollView>
    <Alerts ref={toast} />
  </View>
);

/**
 * The bottom padding belongs to the scrolled content, so it shows only below the last choice.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, alignSelf: 'stretch' },
  content: { paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft), paddingBottom: 80 },
});
