import { t } from '@/i18n/Translations';
import { AppStatusManager } from '@/session/AppStatusManager';
import { createQueue } from '@/tools/oneAtATime';
import { whenLayersClosed } from '../layers/openLayers';
import { durationOf } from './Alerts';
import { showToast } from './showToast';

const inTurn = createQueue();
/** Lets the next text follow at once upon the last one of `tellNow`. */
let endTurn = () => {};

/**
 * Shows a toast about a page that has been left. It waits until no layer is open, since it would be hidden below, and
 * until the one before has been read. By then the user may have done something else, which the text must not seem to mean.
 */
export const tellLater = (text: string, isReplaceable = false): Promise<void> => {
  const userId = AppStatusManager.getId();
  return inTurn(async () => {
    await new Promise<void>(whenLayersClosed);
    if (AppStatusManager.getId() !== userId) return;
    showToast(text.replace(t('Kit.changeUnknown'), t('Kit.lateUnknown')));
    await new Promise<void>((resolve) => {
      if (isReplaceable) endTurn = resolve;
      setTimeout(resolve, durationOf(text));
    });
  });
};

/**
 * Shows what the user waits for on the page in front. It replaces the result of an earlier try at once, but nothing that
 * `tellLater` tells.
 */
export const tellNow = (text: string): Promise<void> => {
  endTurn();
  return tellLater(text, true);
};

/** Tells the failure of a change whose page has been left. Without this the user would think that it was made. */
export const tellLateFailure = (reason: string): Promise<void> =>
  tellLater(reason === t('Kit.changeUnknown') ? reason : t('Kit.lateRefusal', { reason }));
