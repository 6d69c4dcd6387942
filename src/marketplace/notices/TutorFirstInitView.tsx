import { useRef } from 'react';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { useOnFocus } from '@/components/page/useOnFocus';
import { checkLoginSuccessMesasge } from './greeting/loginMessages';
import { PosterModal } from './poster/PosterModal';
import { type PosterHost, usePoster } from './poster/usePoster';
import { COUPON_ONLY } from './redirects';

/** Each of the tutor's tab pages places one. It greets with the login's messages, then with the poster. */
export const TutorFirstInitView = (host: PosterHost) => {
  const dialog = useRef<AlertsModalHandle>(null);
  const poster = usePoster(COUPON_ONLY, host);
  useOnFocus(() => checkLoginSuccessMesasge(dialog.current, poster.checkPosterConfig));
  return (
    <>
      <AlertsModal ref={dialog} />
      <PosterModal {...poster.modal} />
    </>
  );
};
