/*
 * Lets the student edit lesson times on a draft and hands them over only on confirmation. Opening
 * copies `data` into the draft, the table reads and changes that draft, and confirming passes it
 * to `setData` before closing. The back button closes without that call. Which table appears, with
 * its texts and analytics event, comes from `kind`, so weekly times and single dates share this
 * code.
 */
import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Modals } from '@/components/layers/Modals';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { HeaderWord } from '@/components/page/HeaderButtons';
import { TopHeaderView } from '@/components/page/TopHeaderView';
import { Colors } from '@/config/Colors';
import { type TranslationKey, t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { LessonSchedule, WeeklyTimeSlots } from '@/net/records';
import { TimeTable } from './TimeTable';
import { TimeTableFlexible } from './TimeTableFlexible';

/**
 * The contract between the picker and its tables: a table gets the draft and reports a whole new
 * value, not a difference.
 */
interface Held<Times> {
  data: Times;
  setData: (times: Times) => void;
}

/**
 * `Times` ties the table to the type of its data, so a weekly table can't be paired with a list of
 * dates.
 */
interface PickerKind<Times> extends Record<'opener' | 'title' | 'confirm', TranslationKey> {
  event: string;
  Table: ComponentType<Held<Times>>;
}

export const WEEKLY_TIMES: PickerKind<WeeklyTimeSlots> = {
  opener: 'Case.pleaseselect',
  title: 'TimeTable.selectTime',
  confirm: 'General.confirm',
  event: 'C_Student_TimeTable_Open',
  Table: TimeTable,
};

export const LESSON_DATES: PickerKind<LessonSchedule> = {
  opener: 'Case.selectdate',
  title: 'Case.sd',
  confirm: 'General.confirm2',
  event: 'C_Student_TimeTableFlexible_Open',
  Table: TimeTableFlexible,
};

/** A row that opens a table over the whole screen. `setData` gets only what the student confirms there. */
export const TimePicker = <Times,>({ kind, data, setData }: Held<Times> & { kind: PickerKind<Times> }) => {
  const [isOpen, setIsOpen] = useState(false);
  // The draft. Changes in the table stay here until `confirm`.
  const [times, setTimes] = useState(data);
  const close = () => setIsOpen(false);
  const open = () => {
    AnalyticsManager.logEvent(kind.event);
    // Starts again from the confirmed times, so changes that were left unconfirmed last time don't
    // come back.
    setTimes(data);
    setIsOpen(true);
  };
  const confirm = () => {
    setData(times);
    close();
  };
  return (
    <>
      <LabelValueRow
        label={t('Case.lessontime')}
        value={t(kind.opener)}
        valueColor={Colors.Logo}
        onPress={open}
      />
      <Modals
        isVisible={isOpen}
        label={t(kind.title)}
        cancel={close}
        cancelable={false}
        backgroundColor={Colors.white}
        backgroundColorEdge={Colors.white}
      >
        <View style={styles.page}>
          <TopHeaderView
            border
            isShowBackButton
            backButtonOnPress={close}
            headerText={t(kind.title)}
            headerRight={<HeaderWord tx={kind.confirm} onPress={confirm} />}
          />
          <kind.Table data={times} setData={setTimes} />
        </View>
      </Modals>
    </>
  );
};

const styles = StyleSheet.create({ page: { flex: 1, width: '100%' } });
