import { setting } from '@/config/settings';
import { onUncaughtError } from './uncaughtErrors';

export const reportError = (error: unknown): void => {
  const { name, message, stack } = error instanceof Error ? error : new Error(String(error));
  fetch(setting('CRASH_REPORT_URL'), {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ name, message, stack }),
  }).catch(() => {});
};

/** Sends every error that nobody caught to the crash-report service. */
export const startCrashReports = (): void => onUncaughtError(reportError);
