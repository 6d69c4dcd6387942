import { RegisterGreeting } from '@/components/text/RegisterGreeting';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { openHome } from '@/managers/targets';

const nextPage = (): void => {
  AnalyticsManager.logEvent('C_Tutor_First_Step_2_Next');
  openHome('TUTOR');
};

interface TutorWelcomeProps {
  visible: boolean;
  onRequestClose: () => void;
}

/** Ends a tutor's sign-up: the platform's greeting, then the main tabs. */
export const TutorWelcome = (props: TutorWelcomeProps) => <RegisterGreeting {...props} onEnd={nextPage} />;
