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
  /** The role colour when absent. */
  color?: ColorValue;
  textAlign?: TextStyle['textAlign'];
  bold?: boolean;
  strikethrough?: boolean;
  /** The most lines shown; a longer text ends with an ellipsis. */
  numberLines?: number;
  /** "heading" for a title. */
  role?: TextProps['role'];
  viewStyles?: StyleProp<ViewStyle>;
}

/** The styled text of the whole app. */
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
