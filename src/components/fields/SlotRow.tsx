import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export interface SlotRowProps {
  left?: ReactNode;
  middle?: ReactNode;
  right?: ReactNode;
  /** Shown behind the three parts. */
  ground?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The left or right part. Both share the free width equally, but are never narrower than their content. */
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

/** A row of three parts. The middle one is centred as long as the others leave space for that. */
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
