import {
  type ColorValue,
  type StyleProp,
  type TextProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { AppStatusManager } from '@/session/AppStatusManager';
import { Sizes } from '../Sizes';
import { type KeyedText, textOf } from './keyedText';
import { Text } from './Text';

export interface ButtonsRowProps extends KeyedText {
  size?: number;
  /** By default the colour of the user's role. */
  color?: ColorValue;
  textAlign?: TextStyle['textAlign'];
  bold?: boolean;
  strikethrough?: boolean;
  /** The highest number of lines. A longer text ends with an ellipsis. */
  numberLines?: number;
  /** "heading" for a title. */
  role?: TextProps['role'];
  viewStyles?: StyleProp<ViewStyle>;
}

/** The usual text of the app, with its common styles as properties. */
export const ButtonsRow = ({
  size,
  color,
  textAlign = 'left',
  bold,
  strikethrough,
  numberLines,
  role,
  viewStyles,
  ...text
}: ButtonsRowProps) => (
  <View style={viewStyles}>
    <Text
      role={role}
      numberOfLines={numberLines}
      style={{
        fontSize: size || Sizes.T4,
        color: color ?? AppStatusManager.getColor(),
        textAlign,
        fontWeight: bold ? 'bold' : 'normal',
        textDecorationLine: strikethrough ? 'line-through' : 'none',
      }}
    >
      {textOf(text)}
    </Text>
  </View>
);
