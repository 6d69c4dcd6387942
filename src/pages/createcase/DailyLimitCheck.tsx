/*
 * Asks the server once the page is mounted whether another case may be posted, and opens a dialog
 * only when the refusal carries the daily limit's code. Any other outcome, including a different
 * refusal, leaves the page as it is.
 */
import { useEffect, useRef } from 'react';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { useAsk } from '@/components/page/useAsk';
import { t } from '@/i18n/Translations';
import { goBackPast } from '@/managers/navigation';
import { usePageKey } from '@/managers/useParams';
import { DailyLimitCode } from '@/net/records';
import { requests } from '@/net/requests';

/** Tells a student who can't post any more cases today, and closes the page. */
export const DailyLimitCheck = () => {
  const ask = useAsk();
  const pageKey = usePageKey();
  const dialog = useRef<AlertsModalHandle>(null);
  useEffect(() => {
    ask(requests.getCanCreateCase()).then((outcome) => {
      if (outcome.kind !== 'refused' || outcome.code !== DailyLimitCode.cases) return;
      dialog.current?.openModal({
        title: t('General.reminder'),
        content: t('Case.overLimit'),
        cancelable: false,
        middleWord: t('General.back'),
        // The dialog can't be dismissed otherwise, so its single button leads away from the page.
        cancel: () => goBackPast(pageKey),
      });
    });
  }, [ask, pageKey]);
  return <AlertsModal ref={dialog} />;
};
