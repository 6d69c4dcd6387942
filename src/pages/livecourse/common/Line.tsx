/*
 * Draws text in one of a fixed set of looks, so that pages name a role such as note or price
 * instead of repeating sizes and colours. Styles are merged in the order look, colour, own style,
 * and the later one wins.
 */
import { type ColorValue, StyleSheet, type TextProps } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';

interface LineProps extends TextProps {
  /**
   * The allowed names come from the keys of the style sheet below, so a new look needs only a new
   * entry there.
   */
  look?: keyof typeof looks;
  color?: ColorValue;
}

/** A text on the course pages. Without content it takes no space. */
export const Line = ({ look = 'body', color, style, ...text }: LineProps) =>
  text.children ? (
    <Text
      role={look === 'title' || look === 'heading' ? 'heading' : undefined}
      {...text}
      style={[looks[look], color ? { color } : null, style]}
    />
  ) : null;

/**
 * The names title and heading also give the text the heading role for screen readers. Renaming one
 * of them means changing that check too.
 */
const looks = StyleSheet.create({
  title: { fontSize: Sizes.T0, lineHeight: 29, fontWeight: 'bold', color: Colors.DarkGray },
  heading: { fontSize: Sizes.T3, lineHeight: 24, fontWeight: 'bold', color: Colors.DarkGray },
  strong: { fontSize: Sizes.T5, lineHeight: 22, fontWeight: 'bold', color: Colors.DarkGray },
  body: { fontSize: Sizes.T6, lineHeight: 21, color: Colors.Matterhorn },
  note: { fontSize: Sizes.T8, lineHeight: 18, color: Colors.gray },
  price: { fontSize: Sizes.T1, fontWeight: 'bold', color: Colors.SecondaryOrange },
  struck: { fontSize: Sizes.T8, color: Colors.RegularGray, textDecorationLine: 'line-through' },
});
