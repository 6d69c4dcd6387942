import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import type { ReferenceItem } from '@/data/lookup';
import { getRelativelyWidth } from '@/tools/layout';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import { Texts } from '../text/Texts';

const ACCENT = '#3ED2C3';

export interface PickerTabsProps<Key extends string> {
  tabs: readonly ReferenceItem<Key>[];
  shown: Key;
  onPress: (tab: Key) => void;
}

export const PickerTabs = <Key extends string>({ tabs, shown, onPress }: PickerTabsProps<Key>) => (
  <View role="tablist" style={styles.bar}>
    {tabs.map(({ id, name }) => (
      <Buttons
        key={id}
        role="tab"
        aria-selected={id === shown}
        viewStyles={styles.place}
        style={[styles.tab, id === shown && styles.shownTab]}
        onPress={() => onPress(id)}
      >
        <Texts size={Sizes.T6} color={id === shown ? ACCENT : Colors.RegularGray} style={styles.title}>
          {name}
        </Texts>
      </Buttons>
    ))}
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', marginHorizontal: getRelativelyWidth(Sizes.paddingLeft) },
  place: { flex: 1 },
  tab: {
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: Colors.LightGray2,
  },
  shownTab: { borderBottomWidth: 2, borderBottomColor: ACCENT },
  title: { fontWeight: '900' },
});
