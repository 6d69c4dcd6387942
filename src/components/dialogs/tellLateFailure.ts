import { t } from '@/i18n/Translations';
import { showToast } from './showToast';

/** Tells the failure of a change whose page has been left. Without this the user would think that it was made. */
export const tellLateFailure = (reason: string): void => showToast(t('Kit.lateRefusal', { reason }));
