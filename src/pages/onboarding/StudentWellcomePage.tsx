import { t } from '@/i18n/Translations';
import { WelcomeStep } from './WelcomeStep';

export const StudentWellcomePage = () => (
  <WelcomeStep
    icon="icon_registration_success_student"
    title={t('StudentWelcomePage.welcome')}
    content={t('StudentWelcomePage.content')}
    word={t('StudentWelcomePage.write')}
    event="C_Student_First_Step_1_Next"
    next="StudentSexPage"
  />
);
