import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  CodeGenerator,
  withAndroidManifest,
  withAppDelegate,
  withEntitlementsPlist,
  withPodfile,
  withSettingsGradle,
} from 'expo/config-plugins';
import { isSetUp, type Provider } from '../../src/config/providers';
import type { SettingName } from '../../src/config/settings';

type Read = (name: SettingName) => string;

interface NativeSide {
  packages: string[];
  plugins?: (read: Read) => ExpoConfig['plugins'];
}

/** Only used on iOS. On Android it would take the messages away from `expo-notifications`. */
const IOS_MESSAGING = '@react-native-firebase/messaging';

/**
 * The question on an iPhone whether the user may be tracked. Only Facebook does that, and it is told nothing about
 * users who refuse.
 */
const TRACKING_QUESTION =
  '如你允許，Tevrin 會把你的用戶編號、使用記錄和付款金額傳送給 Facebook，用來量度宣傳成效。';

const NATIVE_SIDES: Record<Provider, NativeSide> = {
  Apple: { packages: ['expo-apple-authentication'] },
  Google: {
    packages: ['@react-native-google-signin/google-signin'],
    plugins: (read) => [
      [
        '@react-native-google-signin/google-signin',
        { iosUrlScheme: read('GOOGLE_IOS_CLIENT_ID').split('.').reverse().join('.') },
      ],
    ],
  },
  Facebook: {
    packages: ['react-native-fbsdk-next', 'expo-tracking-transparency'],
    plugins: (read) => [
      ['expo-tracking-transparency', { userTrackingPermission: TRACKING_QUESTION }],
      [
        'react-native-fbsdk-next',
        {
          appID: read('FACEBOOK_APP_ID'),
          clientToken: read('FACEBOOK_CLIENT_TOKEN'),
          scheme: `fb${read('FACEBOOK_APP_ID')}`,
          displayName: 'Tevrin',
          isAutoInitEnabled: true,
        },
      ],
    ],
  },
  Firebase: {
    packages: [
      '@react-native-firebase/app',
      '@react-native-firebase/analytics',
      '@react-native-firebase/crashlytics',
      '@react-native-firebase/remote-config',
      IOS_MESSAGING,
    ],
    plugins: () => [
      ['@react-native-firebase/app', { ios: { disableSPM: true } }],
      '@react-native-firebase/crashlytics',
      // Otherwise Google gets the phone's advertising id, of which the question about tracking says nothing.
      ['@react-native-firebase/analytics', { ios: { withoutAdIdSupport: true } }],
    ],
  },
  Stripe: {
    packages: ['@stripe/stripe-react-native'],
    // As a Swift package it would need dynamic frameworks, which the app doesn't have.
    plugins: () => [['@stripe/stripe-react-native', { disableSPM: true }]],
  },
};

/** Firebase needs static frameworks, while its React Native packages can only be built as static libraries. */
export const FIREBASE_PODS = {
  useFrameworks: 'static',
  forceStaticLinking: ['RNFBApp', 'RNFBAnalytics', 'RNFBCrashlytics', 'RNFBMessaging', 'RNFBRemoteConfig'],
};

/** Later versions lack what `react-native-fbsdk-next` calls. */
export const FACEBOOK_PODS = { extraPods: [{ name: 'FBSDKCoreKit', version: '18.0.1' }] };

const listOf = (packages: string[]): string => `[${packages.map((name) => `'${name}'`).join(', ')}]`;

/** Adds our line before a line of the native template. The one added by an earlier run is replaced. */
const withLineBefore = (text: string, place: string, line: string, comment: string): string => {
  const mark = `${comment} providers that are not set up`;
  const lines = text.split('\n').filter((old) => !old.endsWith(mark));
  const index = lines.findIndex((old) => old.includes(place));
  if (index < 0) throw new Error(`The native template no longer has "${place}"`);
  return [...lines.slice(0, index), `${line} ${mark}`, ...lines.slice(index)].join('\n');
};

/**
 * Leaves packages out of the native project. They must be excluded twice, for Expo's modules and for React Native's.
 */
const withoutPackages = (config: ExpoConfig, packages: string[]): ExpoConfig => {
  const forAndroid = withSettingsGradle(config, (mod) => {
    const line = `expoAutolinking.exclude = ${listOf([...new Set([...packages, IOS_MESSAGING])])}`;
    const gradle = mod.modResults.contents.replace(
      /\(expoAutolinking\.rnConfigCommand.*/,
      "(expoAutolinking.rnConfigCommand + ['--exclude'] + expoAutolinking.exclude)",
    );
    mod.modResults.contents = withLineBefore(gradle, 'extensions.configure(', line, '//');
    return mod;
  });
  return withPodfile(forAndroid, (mod) => {
    const podfile = mod.modResults.contents
      .replace(/use_expo_modules!.*/, 'use_expo_modules!(exclude: left_out)')
      .replace(
        /use_native_modules!\(config_command.*/,
        "use_native_modules!(config_command + left_out.flat_map { |name| ['--exclude', name] })",
      );
    const line = `  left_out = ${listOf(packages)}`;
    mod.modResults.contents = withLineBefore(podfile, 'use_expo_modules!', line, '#');
    return mod;
  });
};

/**
 * Removes the right to use "Sign in with Apple". Expo adds it whenever the package is installed, but a build without
 * an Apple account can't have it.
 */
const withoutAppleSignIn = (config: ExpoConfig): ExpoConfig =>
  withEntitlementsPlist(config, (mod) => {
    delete mod.modResults['com.apple.developer.applesignin'];
    return mod;
  });

/** Starts Firebase on iPhones. Its own plugin doesn't find the place for that, and only prints a warning. */
const withFirebaseStarted = (config: ExpoConfig): ExpoConfig =>
  withAppDelegate(config, (mod) => {
    mod.modResults.contents = CodeGenerator.mergeContents({
      src: mod.modResults.contents,
      newSrc: '    if FirebaseApp.app() == nil { FirebaseApp.configure() }',
      anchor: /return super\.application\(.*didFinishLaunchingWithOptions/,
      offset: 0,
      tag: 'start-firebase',
      comment: '//',
    }).contents;
    return mod;
  });

/**
 * Removes the file provider of Stripe, which the app never needs. It has the name of the one that brings the camera to
 * web pages, and Android keeps only one of the two.
 */
const withoutStripeFiles = (config: ExpoConfig): ExpoConfig =>
  withAndroidManifest(config, (mod) => {
    const manifest = AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest);
    const name = 'com.reactnativestripesdk.StripeFileProvider';
    Object.assign(application, { provider: [{ $: { 'android:name': name, 'tools:node': 'remove' } }] });
    return mod;
  });

/** Adds the providers that are set up to the native projects, and leaves out the others. */
export const withProviders = (config: ExpoConfig, read: Read): ExpoConfig => {
  const providers = Object.keys(NATIVE_SIDES) as Provider[];
  const sidesOf = (areSetUp: boolean) =>
    providers.filter((name) => isSetUp(name, read) === areSetUp).map((name) => NATIVE_SIDES[name]);
  const firebaseFile = (name: SettingName) => (isSetUp('Firebase', read) ? read(name) : undefined);
  const configured: ExpoConfig = {
    ...config,
    ios: {
      ...config.ios,
      appleTeamId: read('APPLE_TEAM_ID') || undefined,
      googleServicesFile: firebaseFile('FIREBASE_IOS_FILE'),
    },
    android: { ...config.android, googleServicesFile: firebaseFile('FIREBASE_ANDROID_FILE') },
    plugins: [...(config.plugins ?? []), ...sidesOf(true).flatMap((side) => side.plugins?.(read) ?? [])],
  };
  const withApple = isSetUp('Apple', read) ? configured : withoutAppleSignIn(configured);
  return withoutPackages(
    withoutStripeFiles(isSetUp('Firebase', read) ? withFirebaseStarted(withApple) : withApple),
    sidesOf(false).flatMap((side) => side.packages),
  );
};
