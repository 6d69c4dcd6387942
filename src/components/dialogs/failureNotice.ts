import { t } from '@/i18n/Translations';
import { type Failure, failureText, mayStand } from '@/net/failureText';
import type { AlertsModalOptions } from './dialog';
import { notice } from './notice';

/** Tells a failure under a title of its own, which a change that may stand doesn't get. */
export const failureNotice = (title: string, failure: Failure): AlertsModalOptions =>
  notice(mayStand(failure) ? t('General.reminder') : title, failureText(failure));

/** The same, with a button that tries again. */
export const retryNotice = (title: string, failure: Failure, onRetry: () => void): AlertsModalOptions => ({
  ...failureNotice(title, failure),
  middleWord: undefined,
  cancelable: false,
  leftWord: t('General.cancel'),
  rightWord: t('Kit.retry'),
  rightOnPress: onRetry,
});
