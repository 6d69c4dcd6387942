/*
 * Asks a new student for areas and saves them as one step of the sign-up. The selection lives in
 * this page, AreaField edits it, and the next button either complains about an empty selection or
 * hands the request to the step.
 */
import { useState } from 'react';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { requests } from '@/net/requests';
import { AreaField } from './AreaField';
import { StepPage, StepTitle } from './StepPage';
import { useProfileStep } from './useProfileStep';

/** The areas in which a student can have lessons. */
export const StudentLocationPage = () => {
  const step = useProfileStep({
    screen: 'S_Student_First_Step_4',
    status: 4,
    next: 'StudentPreferedSubjectsPage',
    event: 'C_Student_First_Step_4_Next',
  });
  const [areas, setAreas] = useState<readonly string[]>([]);

  const updateStudentInfo = () => {
    // With no area chosen, the user gets a toast and nothing is sent.
    if (areas.length === 0) return step.say(t('StudentLocationPage.selectArea'));
    // Copied because the state is a readonly array, and the request gets one of its own.
    step.save([requests.updateStudentInfo({ Location: [...areas] })]);
  };

  return (
    <StepPage step={step} nextWord={t('StudentLocationPage.nextstep')} onNext={updateStudentInfo}>
      <StepTitle
        title={`${t('StudentLocationPage.welcome')}!`}
        subtitle={t('StudentLocationPage.becomeTevrinStudent')}
      />
      <AreaField
        label={t('StudentLocationPage.area')}
        title={t('StudentLocationPage.selectArea')}
        value={areas}
        setValue={(chosen) => {
          // Both the list and the chips come through here, so removing an area logs the event too.
          AnalyticsManager.logEvent('C_Student_First_Step_4_Location');
          setAreas(chosen);
        }}
      />
    </StepPage>
  );
};
