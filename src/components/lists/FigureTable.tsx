import { Children, isValidElement, type ReactNode } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';

interface FigureTableProps {
  /** The headings. With an empty text as the first one, the corner is left blank. */
  head?: readonly ReactNode[];
  /** A cell is a text, a number or any element. */
  rows: readonly (readonly ReactNode[])[];
  /** The widths of the columns in relation to each other; equal by default. */
  widths?: readonly number[];
  rowHeight?: number;
  headColor?: ColorValue;
  /** The background of the first column. */
  labelColor?: ColorValue;
  /** The background of every second row. */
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

/** A table of numbers with thin lines. Each cell is centred. */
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
  /** Hides the table's lines above and left of the blank corner. */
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
