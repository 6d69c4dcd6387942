import { StyleSheet } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';

/** Tells a user who may have paid already not to pay again. */
export const PaidAlready = ({ text }: { text: string }) => (
  <ButtonsRow size={Sizes.T6} color={Colors.SecondaryOrange} viewStyles={styles.note}>
    {text}
  </ButtonsRow>
);

const styles = StyleSheet.create({
  note: {
    padding: 12,
    borderWidth: 1,
    borderColor: Colors.SecondaryOrange,
    borderRadius: Sizes.selectorRadius,
  },
});
