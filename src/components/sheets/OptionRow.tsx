import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet } from 'react-native';
import { Colors } from '@/config/Colors';
import { getRelativelyWidth } from '@/tools/layout';
import { Touchable } from '../buttons/Touchable';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';

export interface OptionRowProps {
  label: ReactNode;
  /** "radio" if only one can be chosen, "checkbox" if several can. */
  role: 'radio' | 'checkbox';
  isChosen: boolean;
  height: number;
  bold?: boolean;
  /** The background of the row if it is chosen. */
  fill?: ColorValue;
  /** The colour of the word if the row isn't chosen. */
  color?: ColorValue;
  onPress: () => void;
}

const PRESSED = '#d3d3d3';

/** A choice in a sheet's list. */
export const OptionRow = ({
  label,
  role,
  isChosen,
  height,
  bold,
  fill = Colors.Logo,
  color = Colors.MediumGrey,
  onPress,
}: OptionRowProps) => (
  <Touchable
    role={role}
    aria-checked={isChosen}
    onPress={onPress}
    style={({ pressed }) => [
      styles.row,
      { height },
      isChosen && { backgroundColor: fill },
      pressed && { backgroundColor: PRESSED },
    ]}
  >
    <ButtonsRow bold={bold} numberLines={2} color={isChosen ? Colors.white : color}>
      {label}
    </ButtonsRow>
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft),
    justifyContent: 'center',
    backgroundColor: Colors.white,
  },
});
