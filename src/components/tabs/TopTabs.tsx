import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BRAND, Colors } from '@/config/Colors';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';

export interface TopTab<Id> {
  id: Id;
  name: string;
  /** A red dot says that something waits there. */
  hasDot?: boolean;
}

export interface TopTabsProps<Id> {
  tabs: readonly TopTab<Id>[];
  shown: Id;
  onPress: (tab: Id) => void;
  color?: ColorValue;
  idleColor?: ColorValue;
  /** Where the line differs from the name above it. */
  lineColor?: ColorValue;
  size?: number;
  tabStyle?: StyleProp<ViewStyle>;
  /** Height of the line under the tab that is shown. */
  lineHeight?: number;
  style?: StyleProp<ViewStyle>;
}

/** A bar of equal tabs. `TabPages` shows what belongs to them. */
export const TopTabs = <Id extends string | number>({
  tabs,
  shown,
  onPress,
  color = BRAND,
  idleColor = Colors.RegularGray,
  lineColor = color,
  size = Sizes.T6,
  tabStyle,
  lineHeight = 2,
  style,
}: TopTabsProps<Id>) => (
  <View role="tablist" style={[styles.bar, style]}>
    {tabs.map(({ id, name, hasDot }) => (
      <Buttons
        key={id}
        role="tab"
        aria-selected={id === shown}
        viewStyles={styles.place}
        style={[styles.tab, tabStyle]}
        onPress={() => onPress(id)}
      >
        <View>
          <ButtonsRow
            bold
            size={size}
            color={id === shown ? color : idleColor}
            textAlign="center"
            numberLines={2}
          >
            {name}
          </ButtonsRow>
          {hasDot && <View style={styles.dot} />}
        </View>
        {id === shown && <View style={[styles.line, { height: lineHeight, backgroundColor: lineColor }]} />}
      </Buttons>
    ))}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: Colors.white,
    borderBottomWidth: 1,
    borderBottomColor: Colors.horizontalDivider,
  },
  place: { flex: 1 },
  tab: { height: 44, paddingHorizontal: 4, alignItems: 'center', justifyContent: 'center' },
  line: { position: 'absolute', left: 0, right: 0, bottom: -1 },
  dot: {
    position: 'absolute',
    top: -2,
    right: -9,
    width: 7,
    height: 7,
    borderRadius: 4,
    backgroundColor: Colors.NotificationRed,
  },
});
