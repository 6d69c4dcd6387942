import { useRef, useState } from 'react';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { useOnFocus } from '@/components/page/useOnFocus';
import { WebSocketManager } from '@/net/WebSocketManager';
import { AppStatusManager } from '@/session/AppStatusManager';
import type { LoginPopupEntry } from '@/session/types';
import { openDueCourseFeedback } from './greeting/courseFeedback';
import { checkLoginSuccessMesasge, useLaterMessages } from './greeting/loginMessages';
import { ModalInitalPopup } from './greeting/ModalInitalPopup';
import { ModalStudentLevel } from './greeting/ModalStudentLevel';
import { useSearchItemTaps } from './greeting/useSearchItemTaps';
import { useStudentLevel } from './greeting/useStudentLevel';
import { PosterModal } from './poster/PosterModal';
import { type PosterHost, usePoster } from './poster/usePoster';
import { STUDENT_POSTER_PLACES } from './redirects';

export interface StudentFirstInitViewProps extends PosterHost {
  /** Called each time the page comes to the front, when the student's grade is known; for a guest at once. */
  callback?: (check: 'student_level') => void;
}

/**
 * Greets the student on the first page of each tab: with the feedback form of an ended course, or else with the
 * messages of the last login, its popups and the poster, one after another. Then it asks for the student's grade if
 * there is none.
 */
export const StudentFirstInitView = ({ callback, ...host }: StudentFirstInitViewProps) => {
  const dialog = useRef<AlertsModalHandle>(null);
  const [popupList, setPopupList] = useState<LoginPopupEntry[]>();
  const [isGreeting, setIsGreeting] = useState(true);
  const onClosePoster = () => {
    setIsGreeting(false);
    host.onClosePoster?.();
  };
  const poster = usePoster(STUDENT_POSTER_PLACES, { ...host, onClosePoster });
  const level = useStudentLevel(() => callback?.('student_level'));
  useSearchItemTaps(dialog);
  useLaterMessages(dialog);

  const checkLoginPopup = () => {
    const popups = AppStatusManager.isUserLogin() ? AppStatusManager.getLoginSuccessPopup() : [];
    if (popups.length > 0) setPopupList(popups);
    else poster.checkPosterConfig();
  };
  const endPopups = (hasOpenedCourse?: boolean) => {
    AppStatusManager.setLoginSuccessPopup([]);
    WebSocketManager.resetUserLoginSuccessMessage();
    setPopupList(undefined);
    if (!hasOpenedCourse) poster.checkPosterConfig();
  };

  useOnFocus(async () => {
    setIsGreeting(true);
    level.checkStudentLevel();
    if (!(await openDueCourseFeedback())) checkLoginSuccessMesasge(dialog.current, checkLoginPopup);
  });

  return (
    <>
      <AlertsModal ref={dialog} />
      {popupList && <ModalInitalPopup popupList={popupList} onRequestClose={endPopups} />}
      <PosterModal {...poster.modal} />
      <ModalStudentLevel isVisible={level.isAsking && !isGreeting} confirm={level.updateStudentLevel} />
    </>
  );
};
