/*
 * Draws a horizontal bar filled to a given percent, which screen readers can read out too.
 */
import { StyleSheet, View } from 'react-native';
import { BRAND } from '@/config/Colors';

/**
 * Expects 0 to 100. Only the spoken value is rounded: 66.7 is read as 67 but drawn as 66.7%.
 */
export const ProgressLine = ({ label, percent }: { label: string; percent: number }) => (
  <View
    role="progressbar"
    aria-label={label}
    aria-valuemin={0}
    aria-valuemax={100}
    aria-valuenow={Math.round(percent)}
    style={styles.track}
  >
    <View style={[styles.filled, { width: `${percent}%` }]} />
  </View>
);

const styles = StyleSheet.create({
  track: { height: 11, borderRadius: 6, overflow: 'hidden', backgroundColor: `${BRAND}66` },
  filled: { height: 11, borderRadius: 6, backgroundColor: BRAND },
});
