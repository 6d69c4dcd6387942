/*
 * Shows weekly timetables in one section and the pickers for fee, time and dates in the other. The
 * timetables are one with fixed times, one that is edited through state, and a scrolling grid of
 * premium hours. The pickers open through refs, and their answers end up as text in one shared
 * result line. Times of day are written as numbers, hours times 100 plus minutes, so 1430 is
 * 14:30.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ModalCalendarInput, type ModalCalendarInputHandle } from '@/components/pickers/ModalCalendarInput';
import { ModalSlider, type ModalSliderHandle } from '@/components/pickers/ModalSlider';
import { ModalTimeSelector, type ModalTimeSelectorHandle } from '@/components/pickers/ModalTimeSelector';
import { Colors } from '@/config/Colors';
import { PREMIUM_HOURS, readPremiumHours } from '@/marketplace/schedule/premiumHours';
import { TutorTimeTable } from '@/marketplace/schedule/TutorTimeTable';
import { WeekCell, WeekFrame, WeekLegend, WeekTitle } from '@/marketplace/schedule/WeekFrame';
import type { WeeklyTimeSlots } from '@/net/records';
import { inHongKong } from '@/tools/dates';
import { Result } from './Result';
import { Opener, Section } from './Section';
import { LONG_TEXT } from './samples';

/**
 * Keys are day indexes, and a day without times is simply left out. The two ranges of day 0 touch
 * at 1300 but stay separate entries.
 */
const FREE_TIMES: WeeklyTimeSlots = {
  0: [
    [1000, 1300],
    [1300, 1430],
  ],
  3: [[2030, 2200]],
  6: [[1600, 1900]],
};
/**
 * Read once, when the module loads. The grid looks up a day and then the hour in its list; a day
 * without a list yields undefined, which the double negation turns into an unchecked cell.
 */
const PREMIUM_WEEK = readPremiumHours({ 1: [[800, 1000]], 4: [[900, 1200]] });

export const ScheduleSection = () => {
  const [week, setWeek] = useState<WeeklyTimeSlots>({});
  return (
    <Section title="每周時間">
      <TutorTimeTable TimeSlotData={FREE_TIMES} />
      <TutorTimeTable TimeSlotData={week} passNewTime={setWeek} showTutorReminder />
      <WeekLegend color={Colors.Logo} text="可教授時間" />
      <View style={styles.hours}>
        <WeekFrame
          isScrolling
          rows={PREMIUM_HOURS}
          rowHeight={37}
          labelWidth={42}
          label={(hour) => <WeekTitle>{String(hour / 100).concat(':00')}</WeekTitle>}
          cell={(hour, day) => (
            <WeekCell label={`${day} ${hour}`} checked={!!PREMIUM_WEEK[day]?.includes(hour)} />
          )}
        />
      </View>
    </Section>
  );
};

export const TimePickerSection = () => {
  // Written by all four pickers, so it shows the latest answer: a fee of 250 gives '$250', and 8
  // and 30 give '8時30分'.
  const [result, setResult] = useState('');
  // Kept just for the picker of several dates, which gets it back as its value at the next
  // opening. The single date picker opens without a value.
  const [days, setDays] = useState<number[]>([]);
  const slider = useRef<ModalSliderHandle>(null);
  const time = useRef<ModalTimeSelectorHandle>(null);
  const oneDay = useRef<ModalCalendarInputHandle>(null);
  const manyDays = useRef<ModalCalendarInputHandle>(null);
  // Joins with a comma, as join does by default, so two days read like '3月5日,3月6日'. An empty
  // choice clears the line.
  const showDays = (chosen: number[]) =>
    setResult(chosen.map((day) => inHongKong(day).format('M月D日')).join());
  return (
    <Section title="數值、時間與日期">
      <Opener
        word="每小時學費"
        onPress={() =>
          slider.current?.openModal({ minimumValue: 150, maximumValue: 600, step: 10, value: 250 })
        }
      />
      <Opener word="上課時間" onPress={() => time.current?.openModal()} />
      <Opener word="一個日期" onPress={() => oneDay.current?.openModal({ title: LONG_TEXT })} />
      <Opener
        word="最多3個日期"
        onPress={() => manyDays.current?.openModal({ title: '第1堂', value: days })}
      />
      <Result text={result} />
      <ModalSlider
        ref={slider}
        title="每小時學費"
        prefix="每人"
        prefixRight="$"
        setValue={(fee) => setResult(`$${fee}`)}
      />
      <ModalTimeSelector
        ref={time}
        selectedHours={8}
        selectedMinutes={0}
        onChange={(hour, minute) => setResult(`${hour}時${minute}分`)}
      />
      <ModalCalendarInput ref={oneDay} singleDayMode reschedule maxMonth={3} setValue={showDays} />
      <ModalCalendarInput ref={manyDays} maxLesson={3} maxMonth={3} setDate={setDays} setValue={showDays} />
    </Section>
  );
};

/**
 * The fixed height is what the grid scrolls within: at 37 a row, fewer than six rows fit into 220.
 */
const styles = StyleSheet.create({ hours: { height: 220 } });
