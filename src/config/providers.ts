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

/**
 * Check this before loading a provider's library: without its settings the native half is missing from the build, and
 * loading the library would crash the app.
 */
export const isSetUp = (provider: Provider, read: (name: SettingName) => string = setting): boolean =>
  PROVIDER_SETTINGS[provider].every((name) => read(name) !== '');
