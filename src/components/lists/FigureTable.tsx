import { Children, isValidElement, type ReactNode } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';

interface FigureTableProps {
  /** An empty text in its first place leaves the corner open. */
  head?: readonly ReactNode[];
  /** A cell is a text, a number or any element. */
  rows: readonly (readonly ReactNode[])[];
  /** The columns' widths in ratio to each other; equal when left out. */
  widths?: readonly number[];
  rowHeight?: number;
  headColor?: ColorValue;
  /** Ground of the first column. */
  labelColor?: ColorValue;
  /** Ground of every second row. */
  stripeColor?: ColorValue;
}

interface RowProps extends Pick<FigureTableProps, 'widths' | 'rowHeight' | 'labelColor'> {
  cells: readonly ReactNode[];
  isHead?: boolean;
  backgroundColor?: ColorValue;
}

const Row = ({ cells, widths, rowHeight = 44, isHead, backgroundColor, labelColor }: RowProps) => (
  <View role="row" style={[styles.row, { minHeight: rowHeight, backgroundColor }]}>
    {Children.map(cells, (cell, column) => (
      <View
        role={isHead ? 'columnheader' : 'cell'}
        style={[
          styles.cell,
          { flex: widths?.[column] ?? 1, backgroundColor: column ? undefined : labelColor },
          isHead && !column && cell === '' && styles.blankCorner,
        ]}
      >
        {isValidElement(cell) ? (
          cell
        ) : (
          <ButtonsRow
            bold={isHead}
            size={Sizes.T7}
            color={isHead ? Colors.Trousers : Colors.Matterhorn}
            textAlign="center"
          >
            {cell}
          </ButtonsRow>
        )}
      </View>
    ))}
  </View>
);

/** Figures in a grid of thin lines, each in the middle of its cell. */
export const FigureTable = ({
  head,
  rows,
  stripeColor,
  headColor = Colors.Background1,
  ...layout
}: FigureTableProps) => (
  <View role="table" style={styles.table}>
    {head && <Row isHead cells={head} backgroundColor={headColor} {...layout} />}
    {rows.map((cells, place) => (
      <Row
        // biome-ignore lint/suspicious/noArrayIndexKey: a row is known only by its place
        key={place}
        cells={cells}
        backgroundColor={place % 2 ? stripeColor : undefined}
        {...layout}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  table: { borderTopWidth: 1, borderLeftWidth: 1, borderColor: Colors.horizontalDivider },
  row: { flexDirection: 'row' },
  /** Covers the table's own lines above it and to its left. */
  blankCorner: { marginTop: -1, backgroundColor: Colors.white, boxShadow: `-1px 0 0 ${Colors.white}` },
  cell: {
    padding: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRightWidth: 1,
    borderBottomWidth: 1,
    borderColor: Colors.horizontalDivider,
  },
});
