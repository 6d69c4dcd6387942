import { useRef } from 'react';
import { t } from '@/i18n/Translations';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AlertsModal, type AlertsModalHandle } from '../dialogs/AlertsModal';
import { ModalSurveyQuestion } from '../dialogs/ModalSurveyQuestion';

interface RegisterGreetingProps {
  visible: boolean;
  onRequestClose: () => void;
  /** Called once at the end, however the last dialog was closed. */
  onEnd?: () => void;
}

/** Asks new users the platform's question, then shows its welcome message. What the platform hasn't set is skipped. */
export const RegisterGreeting = ({ visible, onRequestClose, onEnd }: RegisterGreetingProps) => {
  const dialog = useRef<AlertsModalHandle>(null);
  const question = AppStatusManager.getRegisterQuestion();

  const showRegisterWellcomeMessage = () => {
    const content = AppStatusManager.getRegisterWelcomeMessage();
    if (!content) return onEnd?.();
    dialog.current?.openModal({
      content,
      middleWord: t('General.confirm'),
      cancelable: false,
      cancel: onEnd,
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
