import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { fitToWidth, getRelativelyWidth } from '@/tools/layout';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';

const GAP = 8;
const GRID_WIDTH = getRelativelyWidth(315);

export interface Choice {
  id: string;
  label: string;
  selected: boolean;
}

/** Looks like a choice. For a control in the grid that opens something instead. */
export const ChoiceFace = ({ label, selected }: Omit<Choice, 'id'>) => (
  <View style={[styles.face, selected && styles.selected]}>
    <ButtonsRow
      size={fitToWidth(Sizes.T6)}
      color={selected ? Colors.White : Colors.Trousers}
      textAlign="center"
      numberLines={2}
      viewStyles={styles.label}
    >
      {label}
    </ButtonsRow>
  </View>
);

export interface ChoiceGridProps {
  choices: readonly Choice[];
  /**
   * What screen readers call a choice: one of several that can be ticked, one of which only one can be, or a button.
   */
  role?: 'checkbox' | 'radio' | 'button';
  onPress: (choice: Choice) => void;
  /** Further cells after the choices: each a control around a `ChoiceFace`. */
  children?: ReactNode;
}

/** Choices, three in a row. */
export const ChoiceGrid = ({ choices, role = 'checkbox', onPress, children }: ChoiceGridProps) => (
  <View style={styles.grid}>
    {choices.map((choice) => (
      <Buttons
        key={choice.id}
        role={role}
        aria-checked={role === 'button' ? undefined : choice.selected}
        style={styles.cell}
        hitSlop={GAP / 2}
        onPress={() => onPress(choice)}
      >
        <ChoiceFace {...choice} />
      </Buttons>
    ))}
    {children}
  </View>
);

const styles = StyleSheet.create({
  grid: { width: GRID_WIDTH, flexDirection: 'row', flexWrap: 'wrap', gap: GAP, alignItems: 'stretch' },
  /** All choices of a row get higher if one label needs two lines. */
  cell: { flexGrow: 1 },
  face: {
    flexGrow: 1,
    flexDirection: 'row',
    width: Math.floor((GRID_WIDTH - 2 * GAP) / 3),
    minHeight: 36,
    paddingHorizontal: 4,
    paddingVertical: 3,
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.Background1,
  },
  selected: { backgroundColor: Colors.RobinEggBlue },
  label: { flexShrink: 1 },
});
