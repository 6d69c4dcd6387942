import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';

const ADVANTAGES = [
  ['icon_running_gray', 'Modal.bindCardP1'],
  ['certificate', 'Modal.bindCardP2'],
  ['icon_chat', 'Modal.bindCardP3'],
] as const;

/** What a tutor gains by binding a card, in three pictures. */
export const BindCardAdvantages = () => (
  <View style={styles.row}>
    {ADVANTAGES.map(([icon, caption]) => (
      <View key={icon} style={styles.advantage}>
        <Icon name={icon} size={40} />
        <ButtonsRow size={Sizes.T7} color={Colors.ContentGray} textAlign="center" tx={caption} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { width: '100%', maxWidth: 315, alignSelf: 'center', flexDirection: 'row', gap: 8 },
  advantage: { flex: 1, alignItems: 'center', gap: 6 },
});
