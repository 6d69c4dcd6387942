import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export interface SlotRowProps {
  left?: ReactNode;
  middle?: ReactNode;
  right?: ReactNode;
  /** Lies under the three places. */
  ground?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** One end of the row. It takes half of the free width, and never less than it holds. */
const Side = ({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) => {
  const [minWidth, setMinWidth] = useState(0);
  return (
    <View style={[styles.side, { minWidth }, style]}>
      <View style={styles.held} onLayout={(event) => setMinWidth(event.nativeEvent.layout.width)}>
        {children}
      </View>
    </View>
  );
};

/** Three places in a row. The middle stays centred as long as both sides leave it room, then it gives way. */
export const SlotRow = ({ left, middle, right, ground, style }: SlotRowProps) => (
  <View style={[styles.row, style]}>
    {ground}
    <Side>{left}</Side>
    <View style={styles.middle}>{middle}</View>
    <Side style={styles.right}>{right}</Side>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  side: { flexDirection: 'row', flexGrow: 1, flexShrink: 0, flexBasis: 0 },
  right: { justifyContent: 'flex-end' },
  held: { flexDirection: 'row', alignItems: 'center' },
  middle: { flexShrink: 1, paddingHorizontal: 12 },
});
