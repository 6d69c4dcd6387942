/*
 * Lets the user choose a day and a quarter-hour time in Hong Kong time, and hands the result to
 * `confirm` as one timestamp. The moment is held as two states, the midnight of the day and a
 * clock of hour and minute, which `selected` adds up on each render. The time page edits a draft,
 * `boxes`, which becomes the clock when that page is confirmed. The parent hears of the choice
 * when the date page is confirmed.
 */
import { useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { monthStamp } from '@/components/pickers/calendarDays';
import { DayNames, MonthCalendar } from '@/components/pickers/MonthCalendar';
import { Sizes } from '@/components/Sizes';
import { ModalBottomSelector, type ModalBottomSelectorHandle } from '@/components/sheets/ModalBottomSelector';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { serverTime } from '@/platform/clock';
import { ScreenDimensions } from '@/platform/screen';
import { inHongKong, midnightOf } from '@/tools/dates';
import { padLeadingZeros } from '@/tools/texts';
import { clockOf } from './lessonPlan';
import { SheetPage } from './SheetPage';

const QUARTER = 15;
/** 24 is midnight at the end of the chosen day. */
const HOURS = Array.from({ length: 25 }, (_, hour) => hour);
const MINUTES = [0, 15, 30, 45];
const SEPARATOR = ':';
/**
 * The month pages and the offsets in `getItemLayout` share this width, so page 2 starts at 2 ×
 * width. If they differed, the list would open between two months.
 */
const { width } = ScreenDimensions;

interface Clock {
  hour: number;
  minute: number;
}

/**
 * Rounds down, so 14:52 becomes 14:45 and the minute is one of MINUTES.
 */
const quarterOf = (time: number): Clock => ({
  hour: inHongKong(time).hour(),
  minute: Math.floor(inHongKong(time).minute() / QUARTER) * QUARTER,
});

interface FirstLessonSubViewProps {
  /** How many months can be chosen after the current one. */
  maxMonth?: number;
  defaultValue?: number;
  goBack: () => void;
  /**
   * The time is passed on without testing here whether it comes too soon. ModalConfirmCaseDateTime
   * tests it at once, the fixed-charge sheet when the whole proposal is confirmed.
   */
  confirm: (time: number) => void;
}

/** The page for the day of the first lesson, with a second page for its time. */
export const FirstLessonSubView = ({
  maxMonth = 12,
  defaultValue,
  goBack,
  confirm,
}: FirstLessonSubViewProps) => {
  // Read once on mounting, so a later `defaultValue` does not overwrite the user's choice. A
  // missing or zero default starts from the server's time.
  const [start] = useState(() => defaultValue || serverTime());
  const [day, setDay] = useState(midnightOf(start));
  const [clock, setClock] = useState(quarterOf(start));
  const [boxes, setBoxes] = useState(clock);
  const [isTimeView, setIsTimeView] = useState(false);
  // With the clock at 24:00 this is 00:00 of the day after `day`, and the time box then shows
  // 00:00.
  const selected = day + clockOf(clock.hour, clock.minute);

  const takeDay = (stamp: number) => {
    setDay(midnightOf(stamp));
    // `selected` still holds the old day here, and reading the clock back from it turns hour 24
    // into hour 0. With 3 May and 24:00 chosen, a tap on 5 May therefore gives 5 May 00:00, not
    // the midnight that ends it.
    setClock(quarterOf(selected));
  };
  const takeTime = () => {
    setClock(boxes);
    setIsTimeView(false);
  };
  // The two pages have different keys so that React mounts a fresh SheetPage on a switch instead
  // of updating the one already there.
  return isTimeView ? (
    <SheetPage
      key="time"
      title={t('ModalConfirmCase.time')}
      goBack={() => setIsTimeView(false)}
      onPress={takeTime}
    >
      <TimeBoxes value={boxes} onChange={setBoxes} />
    </SheetPage>
  ) : (
    <SheetPage
      key="date"
      title={t('ModalConfirmCase.firstLessonTime')}
      goBack={goBack}
      onPress={() => confirm(selected)}
    >
      <Months maxMonth={maxMonth} day={day} onDayPress={takeDay} />
      <View style={styles.centred}>
        <Box
          label={t('ModalConfirmCase.time')}
          text={inHongKong(selected).format('HH:mm')}
          onPress={() => setIsTimeView(true)}
        />
      </View>
    </SheetPage>
  );
};

interface MonthsProps {
  maxMonth: number;
  day: number;
  onDayPress: (stamp: number) => void;
}

const Months = ({ maxMonth, day, onDayPress }: MonthsProps) => {
  // The current month comes first, so a `maxMonth` of 3 gives four pages.
  const months = Array.from({ length: maxMonth + 1 }, (_, ahead) => monthStamp(serverTime(), ahead));
  // A day outside the listed months gives -1, which is raised to 0 to open on the current month.
  // The state keeps the first result, so choosing a day later does not alter the starting page.
  const [firstShown] = useState(Math.max(months.indexOf(monthStamp(day)), 0));
  return (
    <>
      <DayNames />
      <FlatList
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        data={months}
        extraData={day}
        keyExtractor={String}
        initialNumToRender={2}
        windowSize={3}
        initialScrollIndex={firstShown}
        getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
        renderItem={({ item }) => (
          <View style={{ width }}>
            <MonthCalendar
              month={item}
              chosen={[day]}
              onDayPress={onDayPress}
              titleAlign="center"
              height={250}
            />
          </View>
        )}
      />
    </>
  );
};

const TimeBoxes = ({ value, onChange }: { value: Clock; onChange: (clock: Clock) => void }) => {
  const list = useRef<ModalBottomSelectorHandle>(null);
  const box = (part: keyof Clock, choices: number[]) => (
    <Box
      label={t(`ModalTimeSelector.${part}`)}
      text={padLeadingZeros(value[part], 2)}
      onPress={() =>
        list.current?.openModal<number>({
          title: t('General.pleaseSelect'),
          data: choices.map((id) => ({ id, name: padLeadingZeros(id, 2) })),
          value: value[part],
          // The other part is copied from `value`, so choosing an hour leaves the minute as it
          // was.
          setValue: (choice) => onChange({ ...value, [part]: choice }),
        })
      }
    />
  );
  return (
    <View style={styles.centred}>
      {box('hour', HOURS)}
      <ButtonsRow bold size={Sizes.T0} color={Colors.DarkGray}>
        {SEPARATOR}
      </ButtonsRow>
      {box('minute', MINUTES)}
      <ModalBottomSelector ref={list} />
    </View>
  );
};

const Box = ({ label, text, onPress }: { label: string; text: string; onPress: () => void }) => (
  <Buttons aria-label={`${label} ${text}`} style={styles.box} onPress={onPress}>
    <ButtonsRow bold size={Sizes.T0} color={Colors.Trousers}>
      {text}
    </ButtonsRow>
    <Icon name="icon_arrow_down_darkgray" size={16} color={Colors.Trousers} />
  </Buttons>
);

const styles = StyleSheet.create({
  centred: { paddingTop: 8, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 14 },
  box: {
    height: 48,
    paddingHorizontal: 22,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderRadius: Sizes.selectorRadius,
    backgroundColor: Colors.Background1,
  },
});
