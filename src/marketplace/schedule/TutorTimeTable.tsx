/*
 * Draws a week of free times as a table and turns each tap into a new week. It holds no state:
 * `cellState` reads every cell from `TimeSlotData`, and a tap hands the result of `toggleSelected`
 * to `passNewTime`. The caller has to pass that week back in, or the tap leaves no trace on the
 * screen. `WeekFrame` lays out the rows and columns, while the hours and reminders follow below
 * it.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { BRAND, Colors } from '@/config/Colors';
import { getWeekDay } from '@/data/weekDays';
import { t } from '@/i18n/Translations';
import type { WeeklyTimeSlots } from '@/net/records';
import { isStudent } from '@/session/role';
import { type CellState, cellState, type Period, toggleSelected } from './availability';
import { WeekCell, WeekFrame, WeekLegend, WeekTitle } from './WeekFrame';
import { isEmptyWeek, type WeekDay } from './week';

export interface TutorTimeTableProps {
  /** The week to show. Days may be missing. */
  TimeSlotData?: WeeklyTimeSlots | null;
  /** Called after each tap with the new week, which has all seven days. Without it the table can't be changed. */
  passNewTime?: (week: WeeklyTimeSlots) => void;
  /**
   * Also turns on the red alert, which stays for as long as the week is empty.
   */
  showTutorReminder?: boolean;
  showStudentReminder?: boolean;
}

/**
 * The order is that of the rows from top to bottom, and of the hours below the table.
 */
const PERIODS: readonly Period[] = ['morning', 'afternoon', 'evening', 'night'];
const EMPTY_CELL = '#D3EDEA';
/**
 * Triangles in a square of 1 by 1, which is stretched to the cell. The first joins the corners
 * (0,0), (1,0) and (0,1) and so fills the upper left; the second fills the lower right. States
 * without an entry get no triangle.
 */
const HALVES: Partial<Record<CellState, string>> = {
  upperHalfSelected: 'M0 0H1L0 1Z',
  lowerHalfSelected: 'M1 1H0L1 0Z',
};

/**
 * The period is part of the translation key, so a new period needs texts under this prefix and
 * under `hours`.
 */
const periodName = (period: Period) => t(`Tab4_Tutor.TimeTable.${period}`);

/** The week's times at which a tutor is free. Each day has four periods, which can be chosen whole or by halves. */
export const TutorTimeTable = (props: TutorTimeTableProps) => {
  const { passNewTime, showTutorReminder, showStudentReminder } = props;
  // Null and undefined both become a week without days, which the functions below can read like
  // any other.
  const week = props.TimeSlotData ?? {};
  return (
    <View style={styles.table}>
      {isStudent() && <WeekLegend color={BRAND} text={t('Tab4_Tutor.TimeTable.availableTime')} />}
      <WeekFrame
        rows={PERIODS}
        rowHeight={38}
        lineColor={Colors.White}
        label={(period) => <WeekTitle>{periodName(period)}</WeekTitle>}
        cell={(period, day) => (
          <PeriodCell
            day={day}
            period={period}
            state={cellState(week, day, period)}
            onPress={passNewTime && (() => passNewTime(toggleSelected(week, day, period)))}
          />
        )}
      />
      <PeriodHours />
      {showStudentReminder && <Reminder text={t('Tab4_Tutor.TimeTable.studentReminder')} />}
      {showTutorReminder && <Reminder text={t('Tab4_Tutor.TimeTable.tutorReminder')} />}
      {showTutorReminder && isEmptyWeek(week) && (
        <Reminder text={t('Tab4_Tutor.TimeTable.tutoralert')} color={Colors.NotificationRed} />
      )}
    </View>
  );
};

interface PeriodCellProps {
  day: WeekDay;
  period: Period;
  state: CellState;
  onPress?: () => void;
}

/**
 * A half-chosen cell keeps the colour of an empty one and gets a triangle in the brand colour on
 * top. As a screen reader can't tell the halves apart by that, the state is reported as "mixed"
 * and the half is added to the name: day, period, then half.
 */
const PeriodCell = ({ day, period, state, onPress }: PeriodCellProps) => {
  const half = HALVES[state];
  const name = t('Tab4_Tutor.TimeTable.cell', { day: getWeekDay(day) ?? '', period: periodName(period) });
  const isHalf = state === 'upperHalfSelected' || state === 'lowerHalfSelected';
  return (
    <WeekCell
      label={isHalf ? `${name} ${t(`Tab4_Tutor.TimeTable.${state}`)}` : name}
      checked={isHalf ? 'mixed' : state === 'selected'}
      color={state === 'selected' ? BRAND : EMPTY_CELL}
      onPress={onPress}
    >
      {half && (
        <Svg width="100%" height="100%" viewBox="0 0 1 1" preserveAspectRatio="none" pointerEvents="none">
          <Path d={half} fill={BRAND} />
        </Svg>
      )}
    </WeekCell>
  );
};

/**
 * Splits the periods into two lines, the first two and the rest. Joined names such as
 * "morning,afternoon" serve as the key of a line.
 */
const PeriodHours = () => (
  <View style={styles.hours}>
    {[PERIODS.slice(0, 2), PERIODS.slice(2)].map((line) => (
      <View key={line.join()} style={styles.hoursLine}>
        {line.map((period) => (
          <Text key={period} style={styles.hoursText}>
            <Text style={styles.bold}>{periodName(period)}</Text> {t(`Tab4_Tutor.TimeTable.hours.${period}`)}
          </Text>
        ))}
      </View>
    ))}
  </View>
);

const Reminder = ({ text, color = Colors.RegularGray }: { text: string; color?: string }) => (
  <ButtonsRow size={Sizes.T7} color={color} textAlign="center">
    {text}
  </ButtonsRow>
);

const styles = StyleSheet.create({
  table: { alignSelf: 'stretch', gap: 10 },
  hours: { alignItems: 'center', gap: 4 },
  hoursLine: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 12 },
  hoursText: { fontSize: Sizes.T8, color: Colors.MediumGrey },
  bold: { fontWeight: 'bold' },
});
