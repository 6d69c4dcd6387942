import { AnalyticsManager } from './AnalyticsManager';
import { goBack } from './navigation';

/** Makes a back handler that reports this event and goes back. */
export const loggedBack = (event: string) => (): void => {
  AnalyticsManager.logEvent(event);
  goBack();
};
