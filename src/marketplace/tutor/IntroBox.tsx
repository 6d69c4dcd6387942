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
  /** True if the text fills the page, with a warning below it. Otherwise both are in a frame. */
  fillsPage?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The field in which tutors write an introduction. They can go on typing after a warning. */
export const IntroBox = ({ label, warning, fillsPage, style, ...input }: IntroBoxProps) => (
  <View style={[fillsPage ? styles.page : styles.frame, style]}>
    {!fillsPage && (
      <View style={styles.warningLine}>
        {warning && (
          <ButtonsRow
            role="alert"
            size={Sizes.T8}
            color={Colors.NotificationRed}
            numberLines={1}
            tx={warning}
          />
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
      <View style={styles.banner}>
        <Icon name="icon_errorflag_orange" size={20} />
        <ButtonsRow
          role="alert"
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
  /** Takes its height even without a warning, so that the text doesn't move when one appears. */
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
