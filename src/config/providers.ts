import { type SettingName, setting } from './settings';

/** The outside services that need an account, each with the settings that set it up. */
export const PROVIDER_SETTINGS = {
  Apple: ['APPLE_TEAM_ID'],
  Google: ['GOOGLE_ClIENT_ID', 'GOOGLE_IOS_CLIENT_ID'],
  Facebook: ['FACEBOOK_APP_ID', 'FACEBOOK_CLIENT_TOKEN'],
  Firebase: ['FIREBASE_ANDROID_FILE', 'FIREBASE_IOS_FILE'],
  Stripe: ['STRIPE_PUBLIC_KEY'],
} satisfies Record<string, SettingName[]>;

export type Provider = keyof typeof PROVIDER_SETTINGS;

/** A provider that is not set up is missing from the native build, so that even loading its library would crash. */
export const isSetUp = (provider: Provider, read: (name: SettingName) => string = setting): boolean =>
  PROVIDER_SETTINGS[provider].every((name) => read(name) !== '');
