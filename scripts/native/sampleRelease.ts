import { type Settings, settingsOfFile } from './buildSettings';

/** Every provider, with keys of the right shape that open nothing. */
export const SAMPLE_PROVIDERS = {
  APPLE_TEAM_ID: 'TEAM123456',
  GOOGLE_CLIENT_ID: '1-web.apps.googleusercontent.com',
  GOOGLE_IOS_CLIENT_ID: '1-ios.apps.googleusercontent.com',
  FACEBOOK_APP_ID: '1234567890',
  FACEBOOK_CLIENT_TOKEN: 'client-token',
  FIREBASE_ANDROID_FILE: './scripts/native/sample/google-services.json',
  FIREBASE_IOS_FILE: './scripts/native/sample/GoogleService-Info.plist',
  STRIPE_PUBLIC_KEY: 'pk_live_sample',
};

export const SAMPLE_HOST = 'tevrin.invalid';

const releasedValue = (example = ''): string =>
  example.includes('://') ? `https://${SAMPLE_HOST}/` : example && 'released';

/** Settings that pass for those of a release, for the checks of one. */
export const sampleRelease = (): Settings => ({
  ...Object.fromEntries(
    Object.entries(settingsOfFile('.env.example')).map(([name, value]) => [name, releasedValue(value)]),
  ),
  ...SAMPLE_PROVIDERS,
  ENVIRONMENT: 'PRODUCTION',
  DEV_HANDLES: 'false',
});
