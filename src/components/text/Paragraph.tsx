import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, type TextProps } from 'react-native';
import { Colors } from '@/config/Colors';
import { Sizes } from '../Sizes';
import { Text } from './Text';

/** A longer text, as in a dialog. Use `Highlighted` for words that should stand out. */
export const Paragraph = ({ style, ...text }: Pick<TextProps, 'role' | 'style' | 'children'>) => (
  <Text {...text} style={[styles.paragraph, style]} />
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
