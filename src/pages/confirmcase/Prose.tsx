/*
 * Renders grey body text and coloured words inside it. Prose puts the caller's style after its
 * own, so the caller wins on a conflict; Highlight sets just a colour, so inside Prose it inherits
 * the size and line height.
 */
import type { ReactNode } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { Colors } from '@/config/Colors';

/** A paragraph to read. */
export const Prose = ({ style, children }: { style?: StyleProp<TextStyle>; children: ReactNode }) => (
  <Text style={[styles.prose, style]}>{children}</Text>
);

/** Words of a paragraph that stand out. */
export const Highlight = ({
  color = Colors.SecondaryOrange,
  children,
}: {
  color?: ColorValue;
  children: ReactNode;
}) => <Text style={{ color }}>{children}</Text>;

const styles = StyleSheet.create({
  prose: { flexShrink: 1, fontSize: Sizes.T6, lineHeight: 21, color: Colors.ContentGray },
});
