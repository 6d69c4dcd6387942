import type { ReactNode } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Colors } from '@/config/Colors';
import { Sizes } from '../Sizes';
import { Text } from './Text';

/** A longer text, as in a dialog. Use `Highlighted` for words that should stand out. */
export const Paragraph = ({ style, children }: { style?: StyleProp<TextStyle>; children: ReactNode }) => (
  <Text style={[styles.paragraph, style]}>{children}</Text>
);

export const Highlighted = ({
  color = Colors.SecondaryOrange,
  children,
}: {
  color?: ColorValue;
  children: ReactNode;
}) => <Text style={{ color }}>{children}</Text>;

const styles = StyleSheet.create({
  paragraph: { fontSize: Sizes.T6, lineHeight: 21, color: Colors.ContentGray },
});
