import { useRef } from 'react';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { useOnFocus } from '@/components/page/useOnFocus';
import { checkLoginSuccessMesasge, useLaterMessages } from './greeting/loginMessages';
import { PosterModal } from './poster/PosterModal';
import { type PosterHost, usePoster } from './poster/usePoster';
import { COUPON_ONLY } from './redirects';

/** Greets the tutor on the first page of each tab: with the messages of the last login, then with the poster. */
export const TutorFirstInitView = (host: PosterHost) => {
  const dialog = useRef<AlertsModalHandle>(null);
  const poster = usePoster(COUPON_ONLY, host);
  useOnFocus(() => checkLoginSuccessMesasge(dialog.current, poster.checkPosterConfig));
  useLaterMessages(dialog);
  return (
    <>
      <AlertsModal ref={dialog} />
      <PosterModal {...poster.modal} />
    </>
  );
};
