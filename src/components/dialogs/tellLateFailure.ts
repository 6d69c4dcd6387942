import { t } from '@/i18n/Translations';
import { showToast } from './showToast';

/** Whoever has left a page takes its change for made, unless told otherwise. */
export const tellLateFailure = (reason: string): void => showToast(t('Kit.lateRefusal', { reason }));
