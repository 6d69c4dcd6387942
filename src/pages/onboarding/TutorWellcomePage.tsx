import { useEffect } from 'react';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { WelcomeStep } from './WelcomeStep';

export const TutorWellcomePage = () => {
  useEffect(() => AnalyticsManager.setCurrentScreen('S_Tutor_First_Step_1'), []);
  return (
    <WelcomeStep
      icon="icon_registration_success_tutor"
      title={t('TutorWelcomePage.welcome')}
      content={t('TutorWelcomePage.content')}
      word={t('TutorWelcomePage.write')}
      event="C_Tutor_First_Step_1_Next"
      next="TutorSexPage"
    />
  );
};
