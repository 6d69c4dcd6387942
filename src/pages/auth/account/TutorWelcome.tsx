import { useRef } from 'react';
import { AlertsModal, type AlertsModalHandle } from '@/components/AlertsModal';
import { ModalSurveyQuestion } from '@/components/ModalSurveyQuestion';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { openHome } from '@/managers/targets';
import { AppStatusManager } from '@/session/AppStatusManager';

const nextPage = (): void => {
  AnalyticsManager.logEvent('C_Tutor_First_Step_2_Next');
  openHome('TUTOR');
};

interface TutorWelcomeProps {
  visible: boolean;
  onRequestClose: () => void;
}

/** Ends a tutor's sign-up: the platform's question and its welcome, where it has them, then the main tabs. */
export const TutorWelcome = ({ visible, onRequestClose }: TutorWelcomeProps) => {
  const dialog = useRef<AlertsModalHandle>(null);
  const question = AppStatusManager.getRegisterQuestion();

  const showRegisterWellcomeMessage = () => {
    const content = AppStatusManager.getRegisterWelcomeMessage();
    if (!content) return nextPage();
    // However the dialog is closed, it leads on.
    dialog.current?.openModal({
      content,
      middleWord: t('General.confirm'),
      cancelable: false,
      cancel: nextPage,
    });
  };

  return (
    <>
      <ModalSurveyQuestion
        visible={visible}
        config={question.Key ? question : undefined}
        onRequestClose={onRequestClose}
        callback={showRegisterWellcomeMessage}
      />
      <AlertsModal ref={dialog} />
    </>
  );
};
