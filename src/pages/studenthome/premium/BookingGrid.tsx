/*
 * Draws one week of half-hour cells from a diary and reports a tap by the start time of its cell.
 * The grid keeps just two things itself: the midnight it counts from and the week on view. The
 * state of a cell is worked out from the diary on each render, so a new selection from the parent
 * shows at once with no second copy to keep in step. Hour, column and half add up to a timestamp,
 * and that number colours the cell, labels it and goes back to the parent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { getWeekDay } from '@/data/weekDays';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { PREMIUM_HOURS } from '@/marketplace/schedule/premiumHours';
import { WeekCell, WeekFrame, WeekLegend } from '@/marketplace/schedule/WeekFrame';
import { serverTime } from '@/platform/clock';
import { inHongKong } from '@/tools/dates';
import { DAY, HOUR } from '@/tools/durations';
import { type CellState, cellState, type Diary, HALF_HOUR } from './booking';

/**
 * Counted from 0: the forward arrow is still there in week 7 and gone in week 8.
 */
const LAST_WEEK = 8;
/**
 * 800 becomes 8. This works for full hours only, as 830 would give 8.3; the half-hours are added
 * in the cells and labels.
 */
const HOURS = PREMIUM_HOURS.map((hhmm) => hhmm / 100);

/**
 * The legend and the cells read the same table, so they can't drift apart. A new CellState without
 * a colour fails to compile.
 */
const FILLS: Record<CellState, string> = {
  booked: Colors.horizontalDivider,
  closed: Colors.LightGray,
  free: Colors.white,
  selected: Colors.Logo,
};

/** Half-hours in Hong Kong time, one week at a time, for nine weeks from tomorrow. */
export const BookingGrid = ({ diary, onPress }: { diary: Diary; onPress: (start: number) => void }) => {
  // Worked out on the first render only, so the columns don't shift if the page stays open past
  // midnight. At 15:00 on the 3rd this is 00:00 on the 4th.
  const [tomorrow] = useState(() =>
    inHongKong(serverTime() + DAY)
      .startOf('day')
      .valueOf(),
  );
  const [week, setWeek] = useState(0);
  // Column 3 of week 2 is 17 days after tomorrow. Adding plain days stays on midnight because Hong
  // Kong has no summer time.
  const dayOf = (column: number) => tomorrow + (7 * week + column) * DAY;
  return (
    <View style={styles.grid}>
      <View style={styles.legend}>
        <WeekLegend text={t('Tab1_Student.PremiumBooking.free')} color={FILLS.free} />
        <WeekLegend text={t('Tab1_Student.PremiumBooking.booked')} color={FILLS.booked}>
          <Stripes />
        </WeekLegend>
        <WeekLegend text={t('Tab1_Student.PremiumBooking.closed')} color={FILLS.closed} />
      </View>
      <WeekFrame
        isScrolling
        rows={HOURS}
        rowHeight={74}
        labelWidth={42}
        endWidth={28}
        lineColor={Colors.DoveGray}
        corner={week > 0 && <Arrow to="previousWeek" onPress={() => setWeek(week - 1)} />}
        endCorner={week < LAST_WEEK && <Arrow to="nextWeek" onPress={() => setWeek(week + 1)} />}
        heading={(column) => <DayHeading day={dayOf(column)} />}
        label={(hour) => <HourLabel hour={hour} />}
        cell={(hour, column) =>
          [0, HALF_HOUR].map((half) => (
            <HalfHour key={half} start={dayOf(column) + hour * HOUR + half} diary={diary} onPress={onPress} />
          ))
        }
      />
    </View>
  );
};

const HalfHour = ({
  start,
  diary,
  onPress,
}: {
  start: number;
  diary: Diary;
  onPress: (start: number) => void;
}) => {
  const state = cellState(start, diary);
  // Booked and closed cells get no handler. A trial lesson depends on this, because
  // onClickTimeSlot takes its start without looking at the state of the cell.
  return (
    <WeekCell
      label={inHongKong(start).format('MM月DD日 HH:mm')}
      checked={state === 'selected'}
      color={FILLS[state]}
      style={styles.half}
      onPress={state === 'free' || state === 'selected' ? () => onPress(start) : undefined}
    >
      {state === 'booked' && <Stripes />}
    </WeekCell>
  );
};

/**
 * The lines start below the 40 by 40 box and end above it, so no line end shows. With slice the
 * drawing covers a cell of another shape instead of leaving gaps.
 */
const Stripes = () => (
  <Svg width="100%" height="100%" viewBox="0 0 40 40" preserveAspectRatio="xMidYMid slice">
    <Path d="M-22 45l35-50M-6 45l35-50M10 45l35-50M26 45l35-50" stroke={Colors.LightGray} strokeWidth={5} />
  </Svg>
);

const DayHeading = ({ day }: { day: number }) => (
  <ButtonsRow size={Sizes.T9} color={Colors.Matterhorn} textAlign="center" viewStyles={styles.heading}>
    {`${inHongKong(day).format('MM月\nDD日')}\n${getWeekDay(inHongKong(day).day())}`}
  </ButtonsRow>
);

/**
 * Two labels of equal height share the row, level with the two cells beside them: hour 8 gives
 * 08:00 and 08:30.
 */
const HourLabel = ({ hour }: { hour: number }) =>
  ['00', '30'].map((minutes) => (
    <ButtonsRow key={minutes} size={Sizes.T9} color={Colors.MediumGrey} viewStyles={styles.fill}>
      {`${String(hour).padStart(2, '0')}:${minutes}`}
    </ButtonsRow>
  ));

/**
 * One icon serves both ways, flipped for the earlier week. The value of to also ends the key of
 * the spoken label, so the two must be renamed together.
 */
const Arrow = ({ to, onPress }: { to: 'previousWeek' | 'nextWeek'; onPress: () => void }) => (
  <Buttons
    aria-label={t(`Tab1_Student.PremiumBooking.${to}`)}
    hitSlop={12}
    style={to === 'previousWeek' && styles.mirrored}
    onPress={onPress}
  >
    <Icon name="icon_arrow_go_gray" size={20} color={Colors.Matterhorn} />
  </Buttons>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  grid: { flex: 1, paddingHorizontal: 12 },
  legend: { paddingVertical: 14, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 16 },
  heading: { paddingBottom: 6 },
  half: { borderBottomWidth: 1, borderBottomColor: Colors.horizontalDivider },
  mirrored: { transform: [{ scaleX: -1 }] },
});
