import { setting } from '@/config/settings';
import { crashService } from './crashService';
import { onUncaughtError, onUnhandledRejection } from './uncaughtErrors';

const asError = (thrown: unknown): Error => (thrown instanceof Error ? thrown : new Error(String(thrown)));

const post = (thrown: unknown): void => {
  const { name, message, stack } = asError(thrown);
  const address = setting('CRASH_REPORT_URL');
  if (!address) return;
  fetch(address, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ name, message, stack }),
  }).catch(() => {});
};

/** Reports an error that was caught, after which the app goes on. */
export const reportError = (thrown: unknown): void => {
  post(thrown);
  crashService.record(asError(thrown));
};

/** Reports every error that nobody caught. */
export const startCrashReports = (): void => {
  crashService.start();
  onUncaughtError(post);
  onUnhandledRejection(reportError);
};
