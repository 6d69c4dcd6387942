/*
 * Shows an hourly price with a small suffix on the same baseline. A price of 150 reads $150 and
 * the suffix, while zero or less gives the word for negotiable and no suffix.
 */
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';

export const HourlyPrice = ({ price, size }: { price: number; size: number }) => (
  <View style={styles.line}>
    <ButtonsRow bold size={size} color={Colors.Trousers}>
      {price > 0 ? `$${price}` : t('Tab2_Student.RowItemTutorInfo.negotiable')}
    </ButtonsRow>
    {price > 0 && (
      <ButtonsRow size={Sizes.T8} color={Colors.ContentGray} tx="Tab2_Student.RowItemTutorInfo.fromhr" />
    )}
  </View>
);

const styles = StyleSheet.create({ line: { flexDirection: 'row', alignItems: 'baseline', gap: 2 } });
