import { Children, isValidElement, type ReactNode } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';

interface FigureTableProps {
  head?: readonly ReactNode[];
  /** A cell is a text, a number or any element. */
  rows: readonly (readonly ReactNode[])[];
  /** The columns' widths in ratio to each other; equal when left out. */
  widths?: readonly number[];
  rowHeight?: number;
  /** Place of a row that stands out. */
  markedRow?: number;
  headColor?: ColorValue;
}

interface RowProps extends Pick<FigureTableProps, 'widths' | 'rowHeight'> {
  cells: readonly ReactNode[];
  isHead?: boolean;
  backgroundColor?: ColorValue;
}

const Row = ({ cells, widths, rowHeight = 44, isHead, backgroundColor }: RowProps) => (
  <View role="row" style={[styles.row, { minHeight: rowHeight, backgroundColor }]}>
    {Children.map(cells, (cell, column) => (
      <View role={isHead ? 'columnheader' : 'cell'} style={[styles.cell, { flex: widths?.[column] ?? 1 }]}>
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
  markedRow,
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
        backgroundColor={place === markedRow ? Colors.OrangeExtraLight : undefined}
        {...layout}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  table: { borderTopWidth: 1, borderLeftWidth: 1, borderColor: Colors.horizontalDivider },
  row: { flexDirection: 'row' },
  cell: {
    padding: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRightWidth: 1,
    borderBottomWidth: 1,
    borderColor: Colors.horizontalDivider,
  },
});
