import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip, Chips } from '@/components/fields/Chips';
import { Sheet, SheetWord } from '@/components/sheets/Sheet';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { readWeek } from '@/marketplace/schedule/availability';
import { TutorTimeTable } from '@/marketplace/schedule/TutorTimeTable';
import { dayName, isEmptyWeek, WEEK_DAYS } from '@/marketplace/schedule/week';
import type { WeeklyTimeSlots } from '@/net/records';
import { without } from '@/tools/lists';
import { ChoiceRow } from '../LessonRows';

interface TimeRowProps {
  timeSlot?: WeeklyTimeSlots;
  /** Called with undefined for an empty week. */
  onChange: (timeSlot?: WeeklyTimeSlots) => void;
}

/** The times when a tutor must be free: a chip for each, and the grid to choose them. */
export const TimeRow = ({ timeSlot, onChange }: TimeRowProps) => {
  const week = readWeek(timeSlot);
  const [isOpen, setIsOpen] = useState(false);
  const [draft, setDraft] = useState(week);
  const report = (next: WeeklyTimeSlots) => onChange(isEmptyWeek(next) ? undefined : next);
  const open = () => {
    AnalyticsManager.logEvent('S_search_filter_availabletime');
    setDraft(week);
    setIsOpen(true);
  };
  const confirm = () => {
    setIsOpen(false);
    report(draft);
  };
  return (
    <>
      <ChoiceRow label={t('Filter.tutorCanTeachTime')} placeholder={t('Filter.select')} onPress={open} />
      <Chips>
        {WEEK_DAYS.flatMap((day) =>
          week[day]?.map((slot, _, slots) => {
            const label = `${dayName(day)} ${slot.join('-')}`;
            return (
              <Chip
                key={label}
                label={label}
                backgroundColor={Colors.Logo}
                onRemove={() => report({ ...week, [day]: without(slots, slot) })}
              />
            );
          }),
        )}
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
