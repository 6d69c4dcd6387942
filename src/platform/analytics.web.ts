/*
 * Passes each analytics call to `recordCall` under the names of its object and method. Parameters
 * go on as they came: names aren't shortened, values aren't turned into text, and nobody is asked
 * whether tracking is allowed.
 */
import { recordCall } from './outsideCalls';

type Params = Record<string, unknown>;

/** Screen views and events with parameters. */
export const appAnalytics = {
  setUserId: (id: string) => recordCall('appAnalytics', 'setUserId', id),
  logScreenView: (screen: { screen_name: string; screen_class: string }) =>
    recordCall('appAnalytics', 'logScreenView', screen),
  logEvent: (name: string, params?: Params) => recordCall('appAnalytics', 'logEvent', name, params),
};

/** Events with an optional value to sum, and purchases. */
export const socialEvents = {
  setUserId: (id: string) => recordCall('socialEvents', 'setUserId', id),
  // An event without `valueToSum` is recorded with undefined in that place.
  logEvent: (name: string, params?: Params, valueToSum?: number) =>
    recordCall('socialEvents', 'logEvent', name, params, valueToSum),
  logPurchase: (price: number, currency: string, params?: Params) =>
    recordCall('socialEvents', 'logPurchase', price, currency, params),
};
