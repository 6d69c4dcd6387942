/*
 * Shows a translated or given text in a wrapping view. `style` comes after `size` and `color`, so
 * it wins where both set the same thing; `viewStyles` goes to the view, not the text.
 */
import { type ColorValue, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { type KeyedText, textOf } from './keyedText';
import { Text } from './Text';

export interface TextsProps extends KeyedText {
  size?: number;
  color?: ColorValue;
  style?: StyleProp<TextStyle>;
  numberLines?: number;
  viewStyles?: StyleProp<ViewStyle>;
}

/** A text on one line, unless `numberLines` allows more. */
export const Texts = ({ size, color, style, numberLines = 1, viewStyles, ...text }: TextsProps) => (
  <View style={viewStyles}>
    <Text numberOfLines={numberLines} style={[{ fontSize: size, color }, style]}>
      {textOf(text)}
    </Text>
  </View>
);
