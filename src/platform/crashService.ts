import { getCrashlytics, recordError } from '@react-native-firebase/crashlytics';
import { isSetUp } from '@/config/providers';

/** Once started, the service reports native crashes and uncaught errors by itself. */
export const crashService = {
  start(): void {
    if (isSetUp('Firebase')) getCrashlytics();
  },
  record(error: Error): void {
    if (isSetUp('Firebase')) recordError(getCrashlytics(), error);
  },
};
