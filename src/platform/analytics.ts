import { getAnalytics, logEvent, logScreenView, setUserId } from '@react-native-firebase/analytics';
import { AppEventsLogger } from 'react-native-fbsdk-next';
import { isSetUp, type Provider } from '@/config/providers';
import { mayTrack } from './trackingPermission';

type Params = Record<string, unknown>;

const through =
  (provider: Provider) =>
  <Args extends unknown[]>(send: (...args: Args) => unknown) =>
  (...args: Args): void => {
    if (!isSetUp(provider)) return;
    Promise.resolve(send(...args)).catch((error: unknown) => console.warn(`${provider} failed`, error));
  };

const firebase = through('Firebase');

/** Sends nothing to Facebook about users who have refused to be tracked. */
const facebook = <Args extends unknown[]>(send: (...args: Args) => void) =>
  through('Facebook')(async (...args: Args) => {
    if (await mayTrack()) send(...args);
  });

const toText = (value: unknown): string =>
  typeof value === 'object' && !Array.isArray(value) ? JSON.stringify(value) : String(value);

/** The services take texts and numbers only. */
const plain = (params: Params = {}): Record<string, string | number> =>
  Object.fromEntries(
    Object.entries(params)
      .filter(([, value]) => value !== undefined && value !== null)
      .map(([name, value]) => [name, typeof value === 'number' ? value : toText(value)]),
  );

const LONGEST_NAME = 40;

/**
 * Firebase takes short event names of letters, digits and `_`, and reserves `in_app_purchase` for purchases from the app
 * stores. `__` stands for the rest, so that `Fast-chat` and `Fast_chat` are counted apart.
 */
const logInFirebase = (name: string, params?: Params) =>
  name === 'in_app_purchase'
    ? logEvent(getAnalytics(), 'purchase', {
        currency: String(params?.currency ?? 'HKD'),
        value: Number(params?.price),
      })
    : logEvent(getAnalytics(), name.replace(/\W+/g, '__').slice(0, LONGEST_NAME), plain(params));

/** Screen views and events with parameters. */
export const appAnalytics = {
  setUserId: firebase((id: string) => setUserId(getAnalytics(), id)),
  logScreenView: firebase((screen: { screen_name: string; screen_class: string }) =>
    logScreenView(getAnalytics(), screen),
  ),
  logEvent: firebase(logInFirebase),
};

/** Events with an optional value to sum, and purchases. */
export const socialEvents = {
  setUserId: facebook((id: string) => AppEventsLogger.setUserID(id)),
  logEvent: facebook((name: string, params?: Params, valueToSum?: number) =>
    AppEventsLogger.logEvent(name, valueToSum ?? 0, plain(params)),
  ),
  logPurchase: facebook((price: number, currency: string, params?: Params) =>
    AppEventsLogger.logPurchase(price, currency, plain(params)),
  ),
};
