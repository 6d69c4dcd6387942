/*
 * Welcomes a new student with a picture and a short text, and leads on to the profile form,
 * through the shared WelcomeStep.
 */
import { t } from '@/i18n/Translations';
import { StudentScene } from '@/img/scenes/StudentScene';
import { WelcomeStep } from './WelcomeStep';

export const StudentWellcomePage = () => (
  <WelcomeStep
    Scene={StudentScene}
    title={t('StudentWelcomePage.welcome')}
    content={t('StudentWelcomePage.content')}
    word={t('StudentWelcomePage.write')}
    event="C_Student_First_Step_1_Next"
    next="StudentSexPage"
  />
);
