/*
 * Wraps a translated word or a cross icon in a pressable whose `hitSlop` reaches beyond what is
 * drawn, so that small targets are easy to hit; what a press does is left to the caller.
 */
import { StyleSheet } from 'react-native';
import { Colors } from '@/config/Colors';
import { type TranslationKey, t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import { Texts } from '../text/Texts';

interface HeaderWordProps {
  tx: TranslationKey;
  isUnderlined?: boolean;
  onPress: () => void;
}

/** A word at the right end of a page's header that can be pressed. */
export const HeaderWord = ({ tx, isUnderlined, onPress }: HeaderWordProps) => (
  <Buttons hitSlop={16} onPress={onPress}>
    <Texts size={Sizes.T4} color={Colors.Logo} style={isUnderlined && styles.underlined} tx={tx} />
  </Buttons>
);

/**
 * The icon has no text, so the label names the button for screen readers.
 */
export const HeaderCross = ({ color, onPress }: { color?: string; onPress: () => void }) => (
  <Buttons aria-label={t('General.close')} hitSlop={14} onPress={onPress}>
    <Icon name="btn_cross_blue_green" size={22} color={color} />
  </Buttons>
);

const styles = StyleSheet.create({ underlined: { textDecorationLine: 'underline' } });
