/*
 * Draws an icon and a text side by side as one button. It only reports the tap, so opening the
 * answer is up to `onPress`. The row is at least 44 high and grows with a longer text.
 */
import { StyleSheet } from 'react-native';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import { ButtonsRow } from './ButtonsRow';

/** A question in a dialog. A tap opens its answer. */
export const InfoLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Buttons style={styles.link} onPress={onPress}>
    <Icon name="btn_info_blue_green" size={18} />
    <ButtonsRow size={Sizes.T6} color={Colors.DeepBlueGree}>
      {text}
    </ButtonsRow>
  </Buttons>
);

const styles = StyleSheet.create({
  link: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
});
