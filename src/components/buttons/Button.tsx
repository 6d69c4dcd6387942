/*
 * Puts one word, given as text or by key, into the shared pressable area, which handles double
 * taps.
 */
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import type { TextParams, TranslationKey } from '@/i18n/Translations';
import { Sizes } from '../Sizes';
import { Texts } from '../text/Texts';
import { Buttons } from './Buttons';

export interface ButtonProps {
  word?: string;
  /** The key of the word in `i18n`. */
  tx?: TranslationKey;
  txParams?: TextParams;
  textColor?: ColorValue;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /**
   * Goes on the outer view around the pressable area, while `style` goes on the area itself, the
   * part that fades.
   */
  viewStyles?: StyleProp<ViewStyle>;
}

export const Button = ({ word, tx, txParams, textColor, onPress, style, viewStyles }: ButtonProps) => (
  <Buttons onPress={onPress} style={style} viewStyles={viewStyles}>
    <Texts size={Sizes.normal} color={textColor} tx={tx} txParams={txParams}>
      {word}
    </Texts>
  </Buttons>
);
