/*
 * Shows a week as a grid in which taps on a cell, a day heading or a time label all end in
 * `toggle`. That turns the tap into days and half hours, and `toggleBlock` works out the new week,
 * which goes to the parent. The marks live in the parent's `data`; only the cell length is state
 * here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TopTabs } from '@/components/tabs/TopTabs';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { clockText } from '@/marketplace/schedule/timeLines';
import { WeekCell, WeekFrame, WeekTitle } from '@/marketplace/schedule/WeekFrame';
import { dayName, WEEK_DAYS, type WeekDay } from '@/marketplace/schedule/week';
import type { WeeklyTimeSlots } from '@/net/records';
import { type CellLength, cellTimes, halvesOf, isMarked, toggleBlock } from './weekMarks';

export interface TimeTableProps {
  data: WeeklyTimeSlots;
  /** Called with the whole week after every tap. */
  setData: (week: WeeklyTimeSlots) => void;
}

const LENGTHS: readonly CellLength[] = [60, 30];

/** The week in which the student marks suitable times. It fills its container and scrolls by itself. */
export const TimeTable = ({ data, setData }: TimeTableProps) => {
  // Changes only how the grid is divided. Marks are compared by half hour, so switching between 60
  // and 30 loses none.
  const [length, setLength] = useState<CellLength>(60);
  // Without a time, as from a day heading, the whole day is toggled. With 1000 and a length of 60,
  // the halves are 1000 and 1030. The truth test on `time` is enough because the first cell begins
  // at 600, so no cell has time 0.
  const toggle = (days: readonly WeekDay[], time?: number) =>
    setData(toggleBlock(data, days, time ? halvesOf(time, length) : undefined));
  return (
    <View style={styles.fill}>
      <TopTabs
        tabs={LENGTHS.map((id) => ({ id, name: `${id}${t('General.min')}` }))}
        shown={length}
        color={Colors.Logo}
        onPress={setLength}
      />
      <View style={styles.grid}>
        <WeekFrame
          isScrolling
          rows={cellTimes(length)}
          rowHeight={length === 60 ? 40 : 32}
          labelWidth={52}
          heading={(day) => <WeekTitle onPress={() => toggle([day])}>{dayName(day)}</WeekTitle>}
          label={(time) => <WeekTitle onPress={() => toggle(WEEK_DAYS, time)}>{clockText(time)}</WeekTitle>}
          cell={(time, day) => {
            // If only 900 to 930 is marked, the 60-minute cell at 900 has the halves 900 and 930
            // but one mark, so it is "mixed" and half coloured. A tap on such a cell clears it.
            const halves = halvesOf(time, length);
            const marked = halves.filter((half) => isMarked(data, day, half));
            return (
              <WeekCell
                label={`${dayName(day)} ${clockText(time)}`}
                checked={marked.length === halves.length || (marked.length > 0 && 'mixed')}
                onPress={() => toggle([day], time)}
              >
                {halves.map((half) => (
                  <View key={half} style={[styles.fill, marked.includes(half) && styles.marked]} />
                ))}
              </WeekCell>
            );
          }}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  grid: { flex: 1, paddingLeft: 4, paddingRight: 12, paddingBottom: 8 },
  marked: { backgroundColor: Colors.Logo },
});
