import { t } from '@/i18n/Translations';
import { type Failure, failureText } from '@/net/failureText';
import type { AlertsModalOptions } from './dialog';

/** Tells an error: a text, or the failure of a request. */
export const errorDialog = (problem: string | Failure, onClose?: () => void): AlertsModalOptions => ({
  title: t('General.error'),
  content: typeof problem === 'string' ? problem : failureText(problem),
  middleWord: t('General.confirm'),
  cancel: onClose,
});
