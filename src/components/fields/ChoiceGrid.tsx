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

/** The look of one choice, for a control that opens something instead of being ticked. */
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
  /** What a choice is to a screen reader: ticked, one of many, or a button that leads on. */
  role?: 'checkbox' | 'radio' | 'button';
  onPress: (choice: Choice) => void;
  /** More cells after the choices, each a `ChoiceFace` in a control of its own. */
  children?: ReactNode;
}

/** Choices three to a row. */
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
  /** The choices of a row grow together when a label takes two lines. */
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
