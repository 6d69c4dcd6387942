/*
 * Draws a phone number field with a fixed +852 beside it. It holds no state: the number comes in
 * as `phoneNo`, and what is typed goes out through `typePhone`.
 */
import { StyleSheet, View } from 'react-native';
import { BoxField } from '@/components/fields/BoxField';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';

interface PhoneFieldProps {
  phoneNo: string;
  /**
   * Gets the whole text of the field after a change, not just the new digit. As the field shows
   * `phoneNo`, a text that the owner turns down leaves the old number in place.
   */
  typePhone: (text: string) => void;
  autoFocus?: boolean;
  onFocus: () => void;
  onSubmit: () => void;
}

/** A Hong Kong phone number behind its country code. */
export const PhoneField = ({ phoneNo, typePhone, autoFocus, onFocus, onSubmit }: PhoneFieldProps) => (
  <View style={styles.row}>
    <View style={styles.country}>
      <Icon name="icon_phone_hk" size={20} />
      <Text style={styles.code}>+852</Text>
    </View>
    <BoxField
      icon="icon_phone_grey"
      style={styles.number}
      placeholder={t('LoginSystem.phoneNo')}
      value={phoneNo}
      onChangeText={typePhone}
      keyboardType="number-pad"
      autoComplete="tel-national"
      textContentType="telephoneNumber"
      autoFocus={autoFocus}
      onFocus={onFocus}
      onSubmitEditing={onSubmit}
    />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  country: {
    height: 48,
    paddingHorizontal: 12,
    borderRadius: Sizes.selectorRadius,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    backgroundColor: Colors.BackgroundNearlyWhite,
  },
  code: { fontSize: Sizes.T4, color: Colors.DarkGray },
  number: { flex: 1 },
});
