/*
 * Draws two upright bars in the given colour, each 6 wide with a gap of 6, together 18 by 20.
 */
import { StyleSheet, View } from 'react-native';

/** The pause symbol, two bars. */
export const PauseSign = ({ color }: { color: string }) => (
  <View style={styles.sign}>
    <View style={[styles.bar, { backgroundColor: color }]} />
    <View style={[styles.bar, { backgroundColor: color }]} />
  </View>
);

const styles = StyleSheet.create({
  sign: { flexDirection: 'row', gap: 6 },
  bar: { width: 6, height: 20, borderRadius: 1 },
});
