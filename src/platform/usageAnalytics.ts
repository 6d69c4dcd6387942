import { recordCall } from './outsideCalls';

/** Gets only the names of events, without parameters, and the app's version. */
export const usageAnalytics = {
  start: (config: { androidKey: string; iosKey: string; version: string }) =>
    recordCall('usageAnalytics', 'start', config),
  setUserId: (id: string) => recordCall('usageAnalytics', 'setUserId', id),
  logEvent: (name: string) => recordCall('usageAnalytics', 'logEvent', name),
};
