/*
 * Lets a new student mark any number of levels, grouped into secondary and primary, and saves them
 * as one step of the sign-up. Both groups read and change the same list of ids, and the buttons
 * are rebuilt from it at each render.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PickerSections } from '@/components/pickers/PickerSections';
import type { ReferenceItem } from '@/data/lookup';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { requests } from '@/net/requests';
import { toggled } from '@/tools/lists';
import { FormField } from './FormField';
import { StepPage, StepTitle } from './StepPage';
import { useProfileStep } from './useProfileStep';

/** The levels of the students who share an account. */
export const StudentYearPage = () => {
  const step = useProfileStep({
    screen: 'S_Student_First_Step_3',
    status: 3,
    next: 'StudentLocationPage',
    event: 'C_Student_First_Step_3_Next',
  });
  // Ids of the marked levels from both sections. An id that occurred in both would be marked in
  // both by one press.
  const [isPressedList, setIsPressedList] = useState<readonly string[]>([]);

  // A press on a marked level takes it out again, so the same handler selects and deselects.
  const toggle = (id: string) => setIsPressedList(toggled(isPressedList, id));
  const updateStudentInfo = () => {
    // With nothing marked, a toast asks for a level and no request is made.
    if (isPressedList.length === 0) return step.say(t('StudentYearProject.selectGrade'));
    step.save([requests.updateStudentInfo({ Year: [...isPressedList] })]);
  };
  // The picker keeps no selection of its own here: selected is worked out from the list. With only
  // the id of the second level in the list, just that button is drawn as selected.
  const section = (title: string, levels: readonly ReferenceItem[]) => ({
    title,
    buttons: levels.map(({ id, name }) => ({ id, label: name, selected: isPressedList.includes(id) })),
  });

  return (
    <StepPage step={step} nextWord={t('StudentYearProject.nextstep')} onNext={updateStudentInfo}>
      <StepTitle
        title={t('StudentYearProject.welcome')}
        subtitle={t('StudentYearProject.becomeTevrinstudent')}
      />
      <FormField label={t('StudentYearProject.year')}>
        <View>
          <PickerSections
            sections={[
              section(t('StudentYearProject.secondary'), PreLoadDataManager.getSecondaryStudentLevelArray()),
              section(t('StudentYearProject.pri'), PreLoadDataManager.getPrimaryStudentLevelArray()),
            ]}
            onPress={toggle}
          />
        </View>
      </FormField>
    </StepPage>
  );
};
