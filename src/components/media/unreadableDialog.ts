import { t } from '@/i18n/Translations';
import type { AlertsModalOptions } from '../dialogs/dialog';
import { errorDialog } from '../dialogs/errorDialog';

/** Tells that a chosen picture or file can't be read, or that the phone could offer none. */
export const unreadableDialog = (reason: unknown): AlertsModalOptions => {
  console.warn('Nothing could be chosen', reason);
  return errorDialog(t('Kit.unreadable'));
};
