/*
 * Shows a phone number in large bold type with a translated line below it. Both phone dialogs use
 * it as their content, each with its own `tx`.
 */
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import type { TranslationKey } from '@/i18n/Translations';

interface PhoneNumberProps {
  /**
   * Without the country code, which is put before it here: `91234567` reads `+852 91234567`.
   */
  phoneNo: string;
  tx: TranslationKey;
}

/** What a dialog says about a phone number, under the number itself. */
export const PhoneNumber = ({ phoneNo, tx }: PhoneNumberProps) => (
  <View>
    <Text style={styles.number}>{`+852 ${phoneNo}`}</Text>
    <ButtonsRow size={Sizes.T6} color={Colors.gray} tx={tx} />
  </View>
);

const styles = StyleSheet.create({
  number: { fontSize: Sizes.T1, fontWeight: 'bold', textAlign: 'center', color: Colors.DarkGray },
});
