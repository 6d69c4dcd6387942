import { t } from '@/i18n/Translations';
import { whileSameUser } from '@/session/whileSameUser';
import { whenLayersClosed } from '../layers/openLayers';
import { showToast } from './showToast';

/** Shows a toast about a page that has been left. It waits until no layer is open, since it would be hidden below. */
export const tellLater = async (text: string): Promise<void> => {
  await whileSameUser(new Promise<void>(whenLayersClosed));
  showToast(text);
};

/** Tells the failure of a change whose page has been left. Without this the user would think that it was made. */
export const tellLateFailure = (reason: string): Promise<void> =>
  tellLater(reason === t('Kit.changeUnknown') ? reason : t('Kit.lateRefusal', { reason }));
