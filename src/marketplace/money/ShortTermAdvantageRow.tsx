/*
 * Draws three coloured cells side by side, each with an icon, a title and a short message taken
 * from the translations.
 */
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';

/**
 * Each pair keeps the ink readable on its ground, so change both colours together. The cells
 * alternate light, dark, light, which marks their borders without lines.
 */
const LIGHT = { ground: '#D9F2EF', ink: '#2A8D80' };
const DARK = { ground: '#1E7067', ink: Colors.White };

/**
 * The name is also the stem of two translation keys: changeAnyTime needs changeAnyTimeTitle and
 * changeAnyTimeMsg. A new entry needs both.
 */
const promises = [
  { name: 'changeAnyTime', icon: 'icon_change_tutor', ...LIGHT },
  { name: 'refundAnyTime', icon: 'icon_pig', ...DARK },
  { name: 'refundOnTime', icon: 'icon_refund_ontime', ...LIGHT },
] as const;

/** The advantages of a short-term course. The row fills its place. */
export const ShortTermAdvantageRow = () => (
  <View style={styles.band}>
    {promises.map(({ name, icon, ground, ink }) => (
      <View key={name} style={[styles.cell, { backgroundColor: ground }]}>
        <View style={styles.title}>
          <Icon name={icon} size={18} color={ink} />
          <ButtonsRow size={Sizes.T6} color={ink} tx={`ShortTerm.StudentAdv.${name}Title`} />
        </View>
        <ButtonsRow size={Sizes.T9} color={ink} textAlign="center" tx={`ShortTerm.StudentAdv.${name}Msg`} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  band: { flex: 1, flexDirection: 'row' },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10 },
  title: { height: 18, flexDirection: 'row', alignItems: 'center', gap: 10 },
});
