import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { getWeekDay } from '@/data/weekDays';
import { t } from '@/i18n/Translations';
import { serverTime } from '@/platform/clock';
import { inHongKong } from '@/tools/dates';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';
import { dayStamp, isSelectableDay, weeksOfMonth } from './calendarDays';

export const MONTH_HEIGHT = 270;

const COLUMNS = [0, 1, 2, 3, 4, 5, 6];
const DISC = 34;

/** The names of the weekdays, above one or several months. */
export const DayNames = () => (
  <View style={styles.names}>
    {COLUMNS.map((day) => (
      <ButtonsRow
        key={day}
        size={Sizes.T7}
        color={Colors.RegularGray}
        textAlign="center"
        viewStyles={styles.fill}
      >
        {getWeekDay(day)}
      </ButtonsRow>
    ))}
  </View>
);

export interface MonthCalendarProps {
  /** Any time in the month. */
  month: number;
  /** The days to mark, each given by any time on that day. */
  chosen: readonly number[];
  /** Called with the day's stamp, which is 00:00 UTC of its date. */
  onDayPress: (stamp: number) => void;
  titleAlign?: 'left' | 'center';
  height?: number;
}

/** One month in Hong Kong time, with its name. Past days are pale, and can be pressed only if they are marked. */
export const MonthCalendar = ({
  month,
  chosen,
  onDayPress,
  titleAlign,
  height = MONTH_HEIGHT,
}: MonthCalendarProps) => {
  const marks = chosen.map(dayStamp);
  return (
    <View style={[styles.month, { height }]}>
      <ButtonsRow
        bold
        role="heading"
        size={Sizes.T5}
        color={Colors.DarkGray}
        textAlign={titleAlign}
        viewStyles={styles.title}
      >
        {inHongKong(month).format(t('ModalCalendarInput.monthPattern'))}
      </ButtonsRow>
      {weeksOfMonth(month).map((week) => (
        <View key={week.join()} style={styles.week}>
          {COLUMNS.map((column) => {
            const stamp = week[column];
            return stamp ? (
              <Day
                key={column}
                stamp={stamp}
                isMarked={marks.includes(stamp)}
                isSelectable={isSelectableDay(stamp)}
                onPress={() => onDayPress(stamp)}
              />
            ) : (
              <View key={column} style={styles.fill} />
            );
          })}
        </View>
      ))}
    </View>
  );
};

interface DayProps {
  stamp: number;
  isMarked: boolean;
  isSelectable: boolean;
  onPress: () => void;
}

const Day = ({ stamp, isMarked, isSelectable, onPress }: DayProps) => {
  const day = inHongKong(stamp);
  const plainColor = isSelectable ? Colors.DarkGray : Colors.LightGray;
  return (
    <Buttons
      role="checkbox"
      aria-label={day.format(t('ModalCalendarInput.dayPattern'))}
      aria-checked={isMarked}
      disabled={!isMarked && !isSelectable}
      viewStyles={styles.fill}
      style={styles.day}
      onPress={onPress}
    >
      <View
        style={[styles.disc, stamp === dayStamp(serverTime()) && styles.today, isMarked && styles.marked]}
      >
        <ButtonsRow bold={isMarked} size={Sizes.T5} color={isMarked ? Colors.White : plainColor}>
          {day.date()}
        </ButtonsRow>
      </View>
    </Buttons>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  names: { height: 32, paddingHorizontal: 12, flexDirection: 'row', alignItems: 'center' },
  month: { paddingHorizontal: 12 },
  title: { height: 40, paddingHorizontal: 14, justifyContent: 'center' },
  week: { flex: 1, flexDirection: 'row' },
  day: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  disc: { width: DISC, height: DISC, borderRadius: DISC / 2, alignItems: 'center', justifyContent: 'center' },
  today: { borderWidth: 1, borderColor: Colors.Button },
  marked: { backgroundColor: Colors.Button },
});
