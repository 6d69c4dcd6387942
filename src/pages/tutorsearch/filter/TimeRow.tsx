/*
 * Lets the student pick weekly hours in a grid and shows the picked hours as chips. The grid works
 * on a draft that reaches the parent only through confirm, whereas removing a chip reports the
 * remaining hours at once. The chips are drawn from the timeSlot prop, so they don't change while
 * the grid is being edited.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip, Chips } from '@/components/fields/Chips';
import { Sheet, SheetWord } from '@/components/sheets/Sheet';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { readWeek } from '@/marketplace/schedule/availability';
import { TutorTimeTable } from '@/marketplace/schedule/TutorTimeTable';
import type { WeeklyTimeSlots } from '@/net/records';
import { ChoiceRow } from '../LessonRows';
import { wantedHours, weekOrNone } from './wantedHours';

interface TimeRowProps {
  timeSlot?: WeeklyTimeSlots;
  /** Called with undefined for an empty week. */
  onChange: (timeSlot?: WeeklyTimeSlots) => void;
}

/** The times when a tutor must be free: a chip for each, and the grid to choose them. */
export const TimeRow = ({ timeSlot, onChange }: TimeRowProps) => {
  const week = readWeek(timeSlot);
  const [isOpen, setIsOpen] = useState(false);
  // The initial value serves the first render only; open loads the draft again later.
  const [draft, setDraft] = useState(week);
  const open = () => {
    AnalyticsManager.logEvent('S_search_filter_availabletime');
    // Starts from the hours in use, which discards a draft left by closing the sheet without
    // confirm and takes in chips removed since.
    setDraft(week);
    setIsOpen(true);
  };
  const confirm = () => {
    setIsOpen(false);
    // An emptied grid has to arrive as undefined, so that the filter holds no times at all rather
    // than a week without hours.
    onChange(weekOrNone(draft));
  };
  return (
    <>
      <ChoiceRow label={t('Filter.tutorCanTeachTime')} placeholder={t('Filter.select')} onPress={open} />
      <Chips>
        {wantedHours(timeSlot).map(({ text, rest }) => (
          <Chip key={text} label={text} backgroundColor={Colors.Logo} onRemove={() => onChange(rest)} />
        ))}
      </Chips>
      <Sheet
        isVisible={isOpen}
        cancel={() => setIsOpen(false)}
        cancelable={false}
        title={t('Filter.selectTime')}
        right={<SheetWord text={t('General.confirm')} onPress={confirm} />}
      >
        <View style={styles.grid}>
          <TutorTimeTable TimeSlotData={draft} passNewTime={setDraft} showStudentReminder />
        </View>
      </Sheet>
    </>
  );
};

const styles = StyleSheet.create({ grid: { paddingHorizontal: 24, paddingVertical: 32 } });
