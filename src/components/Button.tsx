/*
 * Draws one word in the normal font size inside a pressable area; the word comes as text or as a
 * translation key.
 */
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import type { TextParams, TranslationKey } from '@/i18n/Translations';
import { Buttons } from './Buttons';
import { Sizes } from './Sizes';
import { Texts } from './Texts';

export interface ButtonProps {
  word?: string;
  /** The word by key. */
  tx?: TranslationKey;
  txParams?: TextParams;
  /**
   * Without a colour, `Texts` gets undefined and the choice is left to it.
   */
  textColor?: ColorValue;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  viewStyles?: StyleProp<ViewStyle>;
}

export const Button = ({ word, tx, txParams, textColor, onPress, style, viewStyles }: ButtonProps) => (
  <Buttons onPress={onPress} style={style} viewStyles={viewStyles}>
    <Texts size={Sizes.normal} color={textColor} tx={tx} txParams={txParams}>
      {word}
    </Texts>
  </Buttons>
);
