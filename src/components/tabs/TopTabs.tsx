import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BRAND, Colors } from '@/config/Colors';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';

export interface TopTab<Id> {
  id: Id;
  name: string;
}

export interface TopTabsProps<Id> {
  tabs: readonly TopTab<Id>[];
  shown: Id;
  onPress: (tab: Id) => void;
  color?: ColorValue;
  idleColor?: ColorValue;
  /** If false, only the name of the chosen tab is bold. */
  isIdleBold?: boolean;
  /** The colour of the line, if it isn't that of the name. */
  lineColor?: ColorValue;
  size?: number;
  tabStyle?: StyleProp<ViewStyle>;
  /** The height of the line below the chosen tab. */
  lineHeight?: number;
  style?: StyleProp<ViewStyle>;
}

/** A bar with tabs of equal width. Show their contents with `TabPages`. */
export const TopTabs = <Id extends string | number>({
  tabs,
  shown,
  onPress,
  color = BRAND,
  idleColor = Colors.RegularGray,
  isIdleBold = true,
  lineColor = color,
  size = Sizes.T6,
  tabStyle,
  lineHeight = 2,
  style,
}: TopTabsProps<Id>) => (
  <View role="tablist" style={[styles.bar, style]}>
    {tabs.map(({ id, name }) => (
      <Buttons
        key={id}
        role="tab"
        aria-selected={id === shown}
        viewStyles={styles.place}
        style={[styles.tab, tabStyle]}
        onPress={() => onPress(id)}
      >
        <ButtonsRow
          bold={isIdleBold || id === shown}
          size={size}
          color={id === shown ? color : idleColor}
          textAlign="center"
          numberLines={2}
        >
          {name}
        </ButtonsRow>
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
});
