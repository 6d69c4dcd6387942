/*
 * Lets a tutor edit the weekly time table and stamps the time of saving. The outer component loads
 * the two stored fields and mounts the form only once a value has arrived; until then it shows the
 * loading state on a plain page. The form keeps the tutor's edit apart from the stored week and
 * displays whichever is newer. Saving passes the edit to the record's updater and leaves by the
 * same route as the back button.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { type PageHandle, usePage } from '@/components/page/usePage';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { goBack, navigate } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { readWeek } from '@/marketplace/schedule/availability';
import { TutorTimeTable } from '@/marketplace/schedule/TutorTimeTable';
import { isEmptyWeek } from '@/marketplace/schedule/week';
import { loadTutorFields, updateTutorInfo } from '@/marketplace/tutor/ownRecord';
import type { WeeklyTimeSlots } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { Form } from './editor/Form';

const title = () => t('Tab4_Tutor.TutorProfileTimeTableEditPage.setClassTime');

interface TimeTableFormProps {
  page: PageHandle;
  stored: WeeklyTimeSlots;
}

/**
 * Holds the edit state, so it is mounted only with a loaded week. `changed` stays undefined until
 * the table reports a new one.
 */
const TimeTableForm = ({ page, stored }: TimeTableFormProps) => {
  const { showReminder, name } = useParams<'TutorProfileTimeTableEditPage'>();
  const [changed, setChanged] = useState<WeeklyTimeSlots>();
  const week = changed ?? stored;
  // Tests the week on display, not the edit: a stored week with times can be confirmed untouched,
  // while clearing its last time disables the button.
  const isDisable = isEmptyWeek(week);

  // The `name` parameter decides the way out: this page's own name goes back one page, anything
  // else, undefined included, goes to the case list.
  const leave = () => (name === 'TutorProfileTimeTableEditPage' ? goBack() : navigate('CaseList'));
  const save = () => {
    // The date is set on each save, even if nothing was edited; `AvailableTimeSlot` is then
    // undefined. The page leaves without waiting for the update to finish.
    updateTutorInfo({ TimetableUpdateDate: serverTime(), AvailableTimeSlot: changed });
    leave();
  };

  return (
    <Page isForm page={page} title={title()} onBack={leave}>
      <Form>
        <TutorTimeTable TimeSlotData={week} passNewTime={setChanged} showTutorReminder={showReminder} />
        <Buttons disabled={isDisable} style={[styles.save, isDisable && styles.disabled]} onPress={save}>
          <ButtonsRow bold color={Colors.White} tx="General.keep" />
        </Buttons>
      </Form>
    </Page>
  );
};

/** The tutor changes the available times of the week, or confirms them unchanged. */
export const TutorProfileTimeTableEditPage = () => {
  const page = usePage('S_Tutor_Edit_Profile');
  const stored = useLoad(() => loadTutorFields(['TimetableUpdateDate', 'AvailableTimeSlot']));
  if (stored.value) return <TimeTableForm page={page} stored={readWeek(stored.value.AvailableTimeSlot)} />;
  return (
    <Page page={page} title={title()} onBack={goBack}>
      <Loaded load={stored}>{() => null}</Loaded>
    </Page>
  );
};

const styles = StyleSheet.create({
  save: {
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: Colors.SecondaryOrange,
  },
  disabled: { backgroundColor: Colors.TooLightGray },
});
