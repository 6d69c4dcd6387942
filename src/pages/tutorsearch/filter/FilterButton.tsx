/*
 * Draws one button of the filter bar, with a text and an arrow whose colours swap between outlined
 * and filled. It holds no state: the caller decides when it is filled and what a press does.
 */
import { StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';

/** A button in the bar's first row. It is filled while its filter is in use. */
export const FilterButton = ({
  text,
  isFilled,
  onPress,
}: {
  text: string;
  isFilled: boolean;
  onPress: () => void;
}) => (
  <Buttons
    hitSlop={{ top: 6, bottom: 6 }}
    viewStyles={styles.place}
    style={[styles.button, isFilled && styles.filled]}
    onPress={onPress}
  >
    <ButtonsRow size={Sizes.T7} color={isFilled ? Colors.White : Colors.Logo} numberLines={1}>
      {text}
    </ButtonsRow>
    <Icon name={isFilled ? 'icon_tutorsearch_trianglearrow_white' : 'icon_trianglearrow_green'} size={12} />
  </Buttons>
);

/**
 * The height of 32 and the hitSlop of 6 above and below make a touch area 44 points high. The
 * border is drawn in both states, so filling the button doesn't change its size.
 */
const styles = StyleSheet.create({
  place: { flexGrow: 1 },
  button: {
    height: 32,
    paddingHorizontal: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Colors.Logo,
  },
  filled: { backgroundColor: Colors.Logo },
});
