import { type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native';
import { Touchable } from './Touchable';

export interface ButtonsProps extends Omit<PressableProps, 'style'> {
  /** Any other kind than this one fades while it is pressed. */
  class?: 'TouchableWithoutFeedback' | 'TouchableOpacity';
  isVisible?: boolean;
  style?: StyleProp<ViewStyle>;
  viewStyles?: StyleProp<ViewStyle>;
}

const PRESSED = { opacity: 0.2 };

/** The touchable area under everything that can be pressed. Its texts are its name, unless it has a label. */
export const Buttons = ({ class: kind, isVisible = true, style, viewStyles, ...pressable }: ButtonsProps) => {
  if (!isVisible) return null;
  const fades = kind !== 'TouchableWithoutFeedback';
  return (
    <View style={viewStyles}>
      <Touchable role="button" {...pressable} style={({ pressed }) => [style, fades && pressed && PRESSED]} />
    </View>
  );
};
