import type { ReactNode } from 'react';
import { type ColorValue, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { getWeekDay } from '@/data/weekDays';
import { WEEK_DAYS, type WeekDay } from './week';

export interface WeekFrameProps<Row extends string | number> {
  rows: readonly Row[];
  rowHeight: number;
  /** The label in front of a row. */
  label: (row: Row) => ReactNode;
  /** Draws a cell, usually a `WeekCell`. Columns count from 0, which is Sunday unless `heading` says otherwise. */
  cell: (row: Row, column: WeekDay) => ReactNode;
  /** The heading of a column; by default the name of the day. */
  heading?: (column: WeekDay) => ReactNode;
  /** Shown in the corner above the labels. */
  corner?: ReactNode;
  /** Shown after the last heading, in a column with the width `endWidth`. */
  endCorner?: ReactNode;
  /** The width of the labels; by default that of a day. */
  labelWidth?: number;
  endWidth?: number;
  lineColor?: ColorValue;
  /** The table fills the available height, and its rows scroll below the headings. */
  isScrolling?: boolean;
}

/** A table with a column for each day and a row for each time. The caller draws the cells and handles taps. */
export const WeekFrame = <Row extends string | number>({
  rows,
  rowHeight,
  label,
  cell,
  heading = (day) => <WeekTitle>{getWeekDay(day)}</WeekTitle>,
  corner,
  endCorner,
  labelWidth,
  endWidth = 0,
  lineColor = Colors.horizontalDivider,
  isScrolling,
}: WeekFrameProps<Row>) => {
  const labelColumn = [styles.centred, labelWidth ? { width: labelWidth } : styles.column];
  const body = rows.map((row, index) => (
    <View key={row} style={[styles.row, { height: rowHeight, paddingRight: endWidth }]}>
      <View style={labelColumn}>{label(row)}</View>
      {WEEK_DAYS.map((day) => (
        <View key={day} style={styles.column}>
          <View
            style={[
              styles.lines,
              { borderColor: lineColor, borderTopWidth: index ? 0 : 1, borderLeftWidth: day ? 0 : 1 },
            ]}
          >
            {cell(row, day)}
          </View>
        </View>
      ))}
    </View>
  ));
  return (
    <View style={isScrolling && styles.fill}>
      <View style={[styles.row, styles.headings]}>
        <View style={labelColumn}>{corner}</View>
        {WEEK_DAYS.map((day) => (
          <View key={day} style={[styles.column, styles.centred]}>
            {heading(day)}
          </View>
        ))}
        <View style={[styles.centred, { width: endWidth }]}>{endCorner}</View>
      </View>
      {isScrolling ? <ScrollView bounces={false}>{body}</ScrollView> : body}
    </View>
  );
};

/** A heading or label of the table. With `onPress` its whole cell can be pressed. */
export const WeekTitle = ({ children, onPress }: { children: ReactNode; onPress?: () => void }) => {
  const text = (
    <ButtonsRow size={Sizes.T7} color={Colors.MediumGrey} textAlign="center">
      {children}
    </ButtonsRow>
  );
  if (!onPress) return text;
  return (
    <Buttons viewStyles={styles.fill} style={[styles.fill, styles.centred]} onPress={onPress}>
      {text}
    </Buttons>
  );
};

interface WeekCellProps {
  /** The day and the time, for a screen reader. */
  label: string;
  /** "mixed" if a part of the cell is chosen. */
  checked: boolean | 'mixed';
  /** Without it the cell can't be pressed. */
  onPress?: () => void;
  color?: ColorValue;
  style?: StyleProp<ViewStyle>;
  /** Drawn on top of the colour. */
  children?: ReactNode;
}

export const WeekCell = ({ label, checked, onPress, color, style, children }: WeekCellProps) => (
  <Buttons
    class="TouchableWithoutFeedback"
    role="checkbox"
    aria-label={label}
    aria-checked={checked}
    disabled={!onPress}
    viewStyles={styles.fill}
    style={[
      styles.cell,
      { backgroundColor: color ?? (checked === true ? Colors.Logo : Colors.White) },
      style,
    ]}
    onPress={onPress}
  >
    {children}
  </Buttons>
);

interface WeekLegendProps {
  text: string;
  color: ColorValue;
  /** A pattern on top of the colour. */
  children?: ReactNode;
}

/** Explains what cells of this colour or pattern mean. */
export const WeekLegend = ({ text, color, children }: WeekLegendProps) => (
  <View style={styles.legend}>
    <View style={[styles.swatch, { backgroundColor: color }]}>{children}</View>
    <WeekTitle>{text}</WeekTitle>
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1, alignSelf: 'stretch' },
  row: { flexDirection: 'row' },
  headings: { minHeight: 40 },
  column: { flex: 1 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  lines: { flex: 1, borderRightWidth: 1, borderBottomWidth: 1 },
  cell: { flex: 1, overflow: 'hidden' },
  legend: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  swatch: {
    width: 14,
    height: 14,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: Colors.horizontalDivider,
    overflow: 'hidden',
  },
});
