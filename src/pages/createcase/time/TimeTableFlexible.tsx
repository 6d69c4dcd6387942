/*
 * Collects possible dates for each of the first lessons, one row per lesson. A tapped row opens
 * the single shared calendar with that lesson's dates, and the calendar's answer updates both the
 * rows and the parent. The two differ on purpose: the rows keep empty lessons in their places,
 * while the parent gets a list without them.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { PageScroll } from '@/components/page/PageScroll';
import { ModalCalendarInput, type ModalCalendarInputHandle } from '@/components/pickers/ModalCalendarInput';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import type { LessonSchedule } from '@/net/records';
import { NUM_OF_CLASS } from '../draft';

export interface TimeTableFlexibleProps {
  /** Read only at the start. */
  data: LessonSchedule;
  /** Called after every change with the lessons that have dates: if one loses its dates, later ones move up. */
  setData: (schedule: LessonSchedule) => void;
}

/**
 * Takes an index from 0 but shows numbers from 1: index 0 has its own wording, and index 1 is
 * shown with the value 2. The labels also serve as row keys, so they must differ from each other.
 */
export const lessonLabel = (index: number): string =>
  (index === 0 ? t('Case.first') : t('Case.session', { value: index + 1 })) + t('Case.availabledate');

/** One row for each of the first lessons. The student chooses possible dates in a calendar. */
export const TimeTableFlexible = ({ data, setData }: TimeTableFlexibleProps) => {
  // Pads the schedule with empty lists to `NUM_OF_CLASS` rows, and ignores entries beyond that.
  // Later changes to `data` don't reach this state.
  const [lessons, setLessons] = useState(() => Array.from({ length: NUM_OF_CLASS }, (_, n) => data[n] ?? []));
  const calendar = useRef<ModalCalendarInputHandle>(null);
  const choose = (index: number) =>
    calendar.current?.openModal({
      title: lessonLabel(index),
      value: lessons[index],
      // With dates for the first and third lessons only, the rows keep the gap, but the parent
      // gets two entries. When this component is mounted again from that schedule, the third
      // lesson's dates appear in the second row.
      setValue(days) {
        const changed = lessons.map((dates, n) => (n === index ? days : dates));
        setLessons(changed);
        setData(changed.filter((dates) => dates.length > 0));
      },
    });
  return (
    <PageScroll>
      {lessons.map((dates, index) => (
        <LabelValueRow
          key={lessonLabel(index)}
          hasDivider
          label={lessonLabel(index)}
          value={<Dates dates={dates} />}
          onPress={() => choose(index)}
        />
      ))}
      <View style={styles.note}>
        <ButtonsRow bold size={Sizes.T6} color={Colors.ContentGray}>{`${t('Modal.note')}:`}</ButtonsRow>
        <ButtonsRow size={Sizes.T6} color={Colors.RegularGray} tx="Modal.phr" />
        <ButtonsRow size={Sizes.T6} color={Colors.RegularGray} tx="Modal.phr2" />
      </View>
      <ModalCalendarInput ref={calendar} maxMonth={3} maxLesson={7} />
    </PageScroll>
  );
};

/**
 * An empty list shows only the prompt to select. Otherwise the dates come before a prompt to
 * modify, and they shrink so that the prompt keeps its room.
 */
const Dates = ({ dates }: { dates: number[] }) => (
  <View style={styles.dates}>
    {dates.length > 0 && (
      <ButtonsRow size={Sizes.T6} color={Colors.DarkGray} textAlign="right" viewStyles={styles.shrinks}>
        {PreLoadDataManager.getDateDisplayString(dates)}
      </ButtonsRow>
    )}
    <ButtonsRow
      size={Sizes.T5}
      color={Colors.Logo}
      tx={dates.length > 0 ? 'Case.modify' : 'Case.pleaseselect'}
    />
  </View>
);

const styles = StyleSheet.create({
  note: { marginTop: 24, gap: 8 },
  dates: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 8 },
  shrinks: { flexShrink: 1 },
});
