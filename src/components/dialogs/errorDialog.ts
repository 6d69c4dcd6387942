import { t } from '@/i18n/Translations';
import { type Failure, failureText } from '@/net/failureText';
import type { AlertsModalOptions } from './dialog';

/** Says what went wrong: a text, or why a request did not succeed. */
export const errorDialog = (problem: string | Failure, onClose?: () => void): AlertsModalOptions => ({
  title: t('General.error'),
  content: typeof problem === 'string' ? problem : failureText(problem),
  middleWord: t('General.confirm'),
  cancel: onClose,
});
