/*
 * Draws a page's wide button in one of three looks and guards its action against late taps. Focus
 * is asked for at the moment of the tap, not when the button is drawn, so a quick second tap
 * during the change of pages does nothing.
 */
import { useNavigation } from '@react-navigation/native';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { BRAND, Colors } from '@/config/Colors';
import type { TranslationKey } from '@/i18n/Translations';

interface MainButtonProps {
  tx: TranslationKey;
  /**
   * Also the key into `styles`, so a new kind needs a style of the same name. The `disabled` style
   * comes last and replaces the kind's background.
   */
  kind?: 'brand' | 'outlined' | 'orange';
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** The main button of a page. It does nothing more once the next page has begun to open. */
export const MainButton = ({ tx, kind = 'orange', disabled = false, style, onPress }: MainButtonProps) => {
  const navigation = useNavigation();
  return (
    <Buttons
      viewStyles={style}
      style={[styles.button, styles[kind], disabled && styles.disabled]}
      disabled={disabled}
      onPress={() => navigation.isFocused() && onPress()}
    >
      <ButtonsRow bold color={kind === 'outlined' ? BRAND : Colors.white} tx={tx} />
    </Buttons>
  );
};

const styles = StyleSheet.create({
  button: { height: 48, borderRadius: 24, alignItems: 'center', justifyContent: 'center' },
  brand: { backgroundColor: BRAND },
  outlined: { borderWidth: 1, borderColor: BRAND, backgroundColor: Colors.white },
  orange: { backgroundColor: Colors.SecondaryOrange },
  disabled: { backgroundColor: Colors.LightGray },
});
