import { useEffect } from 'react';
import { t } from '@/i18n/Translations';
import { TutorScene } from '@/img/scenes/TutorScene';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { WelcomeStep } from './WelcomeStep';

export const TutorWellcomePage = () => {
  useEffect(() => AnalyticsManager.setCurrentScreen('S_Tutor_First_Step_1'), []);
  return (
    <WelcomeStep
      Scene={TutorScene}
      title={t('TutorWelcomePage.welcome')}
      content={t('TutorWelcomePage.content')}
      word={t('TutorWelcomePage.write')}
      event="C_Tutor_First_Step_1_Next"
      next="TutorSexPage"
    />
  );
};
