import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import type { LessonSchedule, WeeklyTimeSlots } from '@/net/records';
import { lessonDateLines, type TimeLine, weeklyTimeLines } from './timeLines';

const Lines = ({ lines }: { lines: TimeLine[] }) =>
  lines.map(({ name, times }) => (
    <View key={name} style={styles.line}>
      <ButtonsRow size={Sizes.T5} color={Colors.ContentGray}>
        {name}
      </ButtonsRow>
      <ButtonsRow size={Sizes.T5} color={Colors.ContentGray} textAlign="right" viewStyles={styles.times}>
        {times.join('\n')}
      </ButtonsRow>
    </View>
  ));

/** The lesson times of a week, a line for each day that has any. */
export const TimeTableOuput = ({ data }: { data: WeeklyTimeSlots }) => (
  <Lines lines={weeklyTimeLines(data)} />
);

/** The dates that suit the student, a line for each lesson. */
export const LessonDateLines = ({ data }: { data: LessonSchedule }) => (
  <Lines lines={lessonDateLines(data)} />
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 16, paddingVertical: 3 },
  times: { flex: 1 },
});
