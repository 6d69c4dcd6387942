/*
 * Shows a translated question as a large, bold, centred heading, with its own space above and
 * below, so that a page needs to pass only the text's key.
 */
import { StyleSheet } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import type { TranslationKey } from '@/i18n/Translations';

/** The question of a sign-up page, above its only field. */
export const Question = ({ tx }: { tx: TranslationKey }) => (
  <ButtonsRow
    bold
    size={Sizes.T0}
    color={Colors.DarkGray}
    textAlign="center"
    viewStyles={styles.question}
    tx={tx}
  />
);

const styles = StyleSheet.create({
  question: { marginTop: 24, marginBottom: 20 },
});
