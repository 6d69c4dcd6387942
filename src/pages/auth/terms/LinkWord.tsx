import { StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { BRAND } from '@/config/Colors';
import { type TranslationKey, t } from '@/i18n/Translations';

/** A word in a line of text that opens something. */
export const LinkWord = ({ tx, onPress }: { tx: TranslationKey; onPress: () => void }) => (
  <Buttons role="link" style={styles.area} onPress={onPress}>
    <Text style={styles.word}>{t(tx)}</Text>
  </Buttons>
);

const styles = StyleSheet.create({
  /** Tall enough for a finger, without driving the lines of a text apart. */
  area: { minHeight: 44, marginVertical: -9, paddingHorizontal: 2, justifyContent: 'center' },
  word: { fontSize: Sizes.T6, fontWeight: 'bold', textDecorationLine: 'underline', color: BRAND },
});
