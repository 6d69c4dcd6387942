/*
 * Asks a new student for at least one subject and saves the choice with the status of a finished
 * sign-up. The error is worked out at every render, but the field shows it only after the first
 * press of the next button.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SubjectView } from '@/components/pickers/SubjectView';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { SIGN_UP_FINISHED } from '@/managers/registrationProgress';
import { requests } from '@/net/requests';
import { FormField } from './FormField';
import { StepPage } from './StepPage';
import { useProfileStep } from './useProfileStep';

/** The subjects in which a student wants lessons. */
export const StudentPreferedSubjectsPage = () => {
  const step = useProfileStep({
    screen: 'S_Student_First_Step_5',
    status: SIGN_UP_FINISHED,
    next: 'StudentLastPage',
    event: 'C_Student_First_Step_5_Next',
  });
  // SubjectView is given no value, so this state only follows what the picker reports and cannot
  // change what it shows.
  const [subject, setSubject] = useState<readonly string[]>([]);
  const [isChecked, setIsChecked] = useState(false);
  // Either the message or false. It greys the next button from the start, while the field waits
  // for isChecked.
  const error = subject.length === 0 && t('StudentPreferedSubjectPage.atleastone');

  const updateStudentInfo = () => {
    // Set before the check, so that a press on an incomplete form reveals the error. The new value
    // counts from the next render.
    setIsChecked(true);
    if (error) return step.say(error);
    // Subjects_Other goes along as an explicit null, as this page keeps no text for it.
    const profile = { Subjects: [...subject], Subjects_Other: null };
    step.save([requests.updateStudentInfo(profile)]);
  };

  return (
    <StepPage
      title={t('StudentPreferedSubjectPage.fill')}
      step={step}
      nextWord={t('StudentPreferedSubjectPage.nextstep')}
      isComplete={!error}
      onNext={updateStudentInfo}
    >
      <FormField label={t('StudentPreferedSubjectPage.multi')} error={isChecked && error}>
        <View>
          <SubjectView
            setValue={(subjects) => {
              AnalyticsManager.logEvent('C_Student_First_Step_5_Subject');
              setSubject(subjects);
            }}
          />
        </View>
      </FormField>
    </StepPage>
  );
};
