/*
 * Lays out one part of a form: the label with its errors in a row, an optional hint, then the
 * fields passed as children. It checks nothing itself; the caller gives the errors as translation
 * keys, with undefined for a field that is in order.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { type TranslationKey, t } from '@/i18n/Translations';

/**
 * The alert role is on the text alone, so the exclamation mark in the badge is not part of the
 * alert.
 */
const ErrorNote = ({ tx }: { tx: TranslationKey }) => (
  <View style={styles.error}>
    <Text style={styles.badge}>!</Text>
    <Text role="alert" style={styles.errorText}>
      {t(tx)}
    </Text>
  </View>
);

/**
 * The errors of one block must differ from each other, because the translation key also serves as
 * React's key.
 */
interface FormBlockProps {
  label: TranslationKey;
  /** What is wrong with the fields below. */
  errors: (TranslationKey | undefined)[];
  hint?: TranslationKey;
  children: ReactNode;
}

/** A label above its fields, with their errors beside it. */
export const FormBlock = ({ label, errors, hint, children }: FormBlockProps) => (
  <View style={styles.block}>
    <View style={styles.head}>
      <ButtonsRow bold color={Colors.DarkGray} tx={label} />
      {errors.map((error) => error && <ErrorNote key={error} tx={error} />)}
    </View>
    {hint && <ButtonsRow size={Sizes.T7} color={Colors.RegularGray} tx={hint} />}
    {children}
  </View>
);

/**
 * Used for width, height and line height, which centres the mark; half of it, 8, as the radius
 * makes the badge round.
 */
const BADGE = 16;

/**
 * The head wraps, so an error too long to fit beside the label moves below it.
 */
const styles = StyleSheet.create({
  block: { marginBottom: 22, gap: 8 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 10, rowGap: 4 },
  error: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  badge: {
    width: BADGE,
    height: BADGE,
    borderRadius: BADGE / 2,
    overflow: 'hidden',
    fontSize: Sizes.T9,
    lineHeight: BADGE,
    fontWeight: 'bold',
    textAlign: 'center',
    color: Colors.white,
    backgroundColor: Colors.NotificationRed,
  },
  errorText: { fontSize: Sizes.T7, color: Colors.NotificationRed },
});
