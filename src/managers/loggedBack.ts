import { AnalyticsManager } from './AnalyticsManager';
import { goBack } from './navigation';

/** A page's way back that analytics hear of as this event. */
export const loggedBack = (event: string) => (): void => {
  AnalyticsManager.logEvent(event);
  goBack();
};
