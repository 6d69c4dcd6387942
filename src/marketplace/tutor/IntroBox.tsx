import { type StyleProp, StyleSheet, type TextInputProps, View, type ViewStyle } from 'react-native';
import { TextField } from '@/components/fields/TextField';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import type { TranslationKey } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';

export interface IntroBoxProps
  extends Pick<TextInputProps, 'value' | 'onChangeText' | 'onFocus' | 'placeholder'> {
  /** Its name for a screen reader. */
  label: string;
  warning?: TranslationKey | false;
  /** The text has the page to itself and the warning is a banner below; else both stand in a frame. */
  fillsPage?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Where a tutor writes an introduction. A warning never stops the typing. */
export const IntroBox = ({ label, warning, fillsPage, style, ...input }: IntroBoxProps) => (
  <View style={[fillsPage ? styles.page : styles.frame, style]}>
    {!fillsPage && (
      <View aria-live="polite" style={styles.warningLine}>
        {warning && (
          <ButtonsRow size={Sizes.T8} color={Colors.NotificationRed} numberLines={1} tx={warning} />
        )}
      </View>
    )}
    <TextField
      {...input}
      multiline
      aria-label={label}
      style={[styles.input, !fillsPage && styles.framedInput]}
    />
    {fillsPage && warning && (
      <View role="alert" style={styles.banner}>
        <Icon name="icon_errorflag_orange" size={20} />
        <ButtonsRow
          size={Sizes.T7}
          color={Colors.SecondaryOrange}
          viewStyles={styles.bannerText}
          tx={warning}
        />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, gap: 10 },
  frame: {
    paddingHorizontal: 12,
    paddingBottom: 12,
    borderWidth: 1,
    borderColor: Colors.TagBorderGrey,
    borderRadius: Sizes.selectorRadius,
  },
  /** Always there, so that the text does not jump when a warning comes. */
  warningLine: { height: 24, justifyContent: 'center' },
  input: {
    flexGrow: 1,
    padding: 0,
    fontSize: Sizes.T4,
    lineHeight: 24,
    color: Colors.DarkGray,
    textAlignVertical: 'top',
  },
  framedInput: { minHeight: 144 },
  banner: {
    padding: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderWidth: 1,
    borderColor: Colors.SecondaryOrange,
    borderRadius: Sizes.buttonRadius,
  },
  bannerText: { flex: 1 },
});
