import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { serverTime } from '@/platform/clock';
import { Alerts, type AlertsHandle } from '../dialogs/Alerts';
import { Sheet, SheetWord } from '../sheets/Sheet';
import { type DayLimits, daysAfterPress, monthStamp } from './calendarDays';
import { DayNames, MONTH_HEIGHT, MonthCalendar } from './MonthCalendar';

const TOAST_TOP = 36;

interface Opening {
  title?: string;
  /** The chosen days, each given by any time on that day. Days that the user doesn't change are returned unchanged. */
  value?: readonly number[] | null;
  /**
   * Called with the chosen days, in ascending order, when the user confirms. It is also used at later openings that
   * pass none.
   */
  setValue?: (days: number[]) => void;
}

export interface ModalCalendarInputHandle {
  openModal(opening: Opening): void;
}

export interface ModalCalendarInputProps extends DayLimits, Pick<Opening, 'setValue'> {
  /** How many months are shown after the present one. */
  maxMonth: number;
  /** Also called with the chosen days, before `setValue`. */
  setDate?: (days: number[]) => void;
  /** Shows a word that calls `rescheduleDate`, instead of a choice. */
  reschedule?: boolean;
  rescheduleDate?: () => void;
  ref?: Ref<ModalCalendarInputHandle>;
}

/** A sheet with a calendar, in which one or several days can be chosen. */
export const ModalCalendarInput = (props: ModalCalendarInputProps) => {
  const [isOpen, setIsOpen] = useState(false);
  const [opening, setOpening] = useState<Opening>({});
  const [days, setDays] = useState<readonly number[]>([]);
  const toast = useRef<AlertsHandle>(null);
  useImperativeHandle(props.ref, () => ({
    openModal({ title, value, setValue = opening.setValue }) {
      setOpening({ title, setValue });
      setDays(value ?? []);
      setIsOpen(true);
    },
  }));

  const closeModal = () => setIsOpen(false);
  const closeAfter = (action?: () => void) => () => {
    if (isOpen) action?.();
    closeModal();
  };
  const confirmed = closeAfter(() => {
    props.setDate?.([...days]);
    (opening.setValue ?? props.setValue)?.([...days]);
  });
  const onDayPress = (stamp: number) => {
    const after = daysAfterPress(days, stamp, props);
    if (after !== 'full') return setDays(after);
    const limit = `${t('ModalCalendarInput.canselect')}${props.maxLesson}${t('ModalCalendarInput.day')}!`;
    toast.current?.startAlert(limit, undefined, null, TOAST_TOP);
  };

  const months = Array.from({ length: props.maxMonth + 1 }, (_, ahead) => monthStamp(serverTime(), ahead));
  const firstChosenMonth = days[0] ? months.indexOf(monthStamp(days[0])) : 0;

  return (
    <Sheet
      isVisible={isOpen}
      cancel={closeModal}
      bandColor={Colors.Button}
      title={opening.title}
      left={<BandWord text={t('General.cancel')} onPress={closeModal} />}
      right={
        <>
          {props.reschedule && (
            <BandWord text={t('ModalCalendarInput.follow')} onPress={closeAfter(props.rescheduleDate)} />
          )}
          <BandWord text={t('General.confirm')} onPress={confirmed} />
        </>
      }
    >
      <View style={styles.calendar}>
        <DayNames />
        <FlatList
          data={months}
          extraData={days}
          keyExtractor={String}
          initialNumToRender={2}
          initialScrollIndex={Math.max(firstChosenMonth, 0)}
          getItemLayout={(_, index) => ({ length: MONTH_HEIGHT, offset: MONTH_HEIGHT * index, index })}
          renderItem={({ item }) => <MonthCalendar month={item} chosen={days} onDayPress={onDayPress} />}
        />
        <Alerts ref={toast} />
      </View>
    </Sheet>
  );
};

const BandWord = (word: { text: string; onPress: () => void }) => (
  <SheetWord {...word} color={Colors.White} isPaired />
);

const styles = StyleSheet.create({ calendar: { height: 300 } });
