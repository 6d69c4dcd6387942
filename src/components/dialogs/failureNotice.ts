import { t } from '@/i18n/Translations';
import { type Failure, failureText, mayStand } from '@/net/failureText';
import type { AlertsModalOptions } from './dialog';
import { notice } from './notice';

/**
 * Tells a failure with the given title. If the change may have been made all the same, the title is only "reminder".
 */
export const failureNotice = (title: string, failure: Failure): AlertsModalOptions =>
  notice(mayStand(failure) ? t('General.reminder') : title, failureText(failure));

/** Like `failureNotice`, with a button to try again. */
export const retryNotice = (title: string, failure: Failure, onRetry: () => void): AlertsModalOptions => ({
  ...failureNotice(title, failure),
  middleWord: undefined,
  cancelable: false,
  leftWord: t('General.cancel'),
  rightWord: t('Kit.retry'),
  rightOnPress: onRetry,
});
