import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Colors } from '@/config/Colors';
import { getRelativelyWidth } from '@/tools/layout';
import { Sizes } from '../Sizes';
import { Text } from '../text/Text';
import { Buttons } from './Buttons';

export interface ButtonTextProps {
  text?: ReactNode;
  onPress?: () => void;
  /** Added to the button's own style, such as another colour while a form is incomplete. */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A round-ended button with a text or an element. */
export const ButtonText = ({ text, onPress, style, textStyle }: ButtonTextProps) => (
  <Buttons style={[styles.button, style]} onPress={onPress}>
    {typeof text === 'string' ? (
      <Text numberOfLines={1} style={[styles.text, textStyle]}>
        {text}
      </Text>
    ) : (
      text
    )}
  </Buttons>
);

const styles = StyleSheet.create({
  button: {
    width: getRelativelyWidth(315),
    height: 45,
    paddingHorizontal: 16,
    borderRadius: 22.5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.Trousers,
  },
  text: { fontSize: Sizes.T4, color: Colors.White, textAlign: 'center' },
});
