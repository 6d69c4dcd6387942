import { use, useEffect, useRef } from 'react';
import { t } from '@/i18n/Translations';
import { interruptions } from '@/managers/interruptions';
import { AlertsModal, type AlertsModalHandle } from '../dialogs/AlertsModal';
import { IsLayerOpen } from '../layers/openLayers';
import { useIsShownInFront } from '../layers/useIsShownInFront';

/**
 * Put it into a form, on a page or in a sheet. While the form is in front, a link or notification asks the user before
 * it opens another page.
 */
export const InputGuard = () => {
  const dialog = useRef<AlertsModalHandle>(null);
  const isInFront = useIsShownInFront(use(IsLayerOpen));
  useEffect(() => {
    if (!isInFront) return undefined;
    return interruptions.guard((goOn) =>
      dialog.current?.openModal({
        title: t('Kit.leaveForm'),
        content: t('Kit.inputAtRisk'),
        leftWord: t('Kit.stayInForm'),
        rightWord: t('Kit.goAndSee'),
        rightOnPress: goOn,
      }),
    );
  }, [isInFront]);
  return <AlertsModal ref={dialog} />;
};
