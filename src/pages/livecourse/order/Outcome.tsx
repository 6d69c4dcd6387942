/*
 * Centres a drawing with a message below it, and leaves room under the message for children such
 * as a confirm button.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { StudentScene } from '@/img/scenes/StudentScene';
import { getRelativelyWidth } from '@/tools/layout';
import { Line } from '../common/Line';

/** The outcome of a registration, below a drawing of a student. */
export const Outcome = ({ text, children }: { text: string; children?: ReactNode }) => (
  <View style={styles.middle}>
    <StudentScene height={getRelativelyWidth(150)} />
    <Line look="strong" color={Colors.MediumGrey} style={styles.text}>
      {text}
    </Line>
    {children}
  </View>
);

/**
 * Growing into the spare height of its container is what lets the content sit in the vertical
 * middle.
 */
const styles = StyleSheet.create({
  middle: { flexGrow: 1, gap: 24, alignItems: 'center', justifyContent: 'center' },
  text: { paddingHorizontal: 12, fontWeight: 'normal', textAlign: 'center' },
});
