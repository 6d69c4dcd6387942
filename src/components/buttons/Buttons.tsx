import { type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native';
import { Touchable } from './Touchable';

export interface ButtonsProps extends Omit<PressableProps, 'style'> {
  /** With "TouchableWithoutFeedback" the button doesn't fade while it is pressed. */
  class?: 'TouchableWithoutFeedback' | 'TouchableOpacity';
  isVisible?: boolean;
  style?: StyleProp<ViewStyle>;
  viewStyles?: StyleProp<ViewStyle>;
}

const PRESSED = { opacity: 0.2 };

/** The pressable area of every button. A screen reader reads the texts in it, unless it has a label. */
export const Buttons = ({ class: kind, isVisible = true, style, viewStyles, ...pressable }: ButtonsProps) => {
  if (!isVisible) return null;
  const fades = kind !== 'TouchableWithoutFeedback';
  return (
    <View style={viewStyles}>
      <Touchable role="button" {...pressable} style={({ pressed }) => [style, fades && pressed && PRESSED]} />
    </View>
  );
};
