/*
 * Generates the native Android and iOS projects with Expo in a temporary copy of the repository
 * and searches the generated files for what they must and must not contain. This is done once with
 * only the card provider set up and once with all of them, and many checks simply expect the flag
 * for that case. A final test makes sure that release commands refuse settings meant for
 * development.
 */
import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { PROVIDER_SETTINGS } from '@/config/providers';
import { sampleRelease } from '../../scripts/native/sampleRelease';
import { expo, REPOSITORY } from './programs';

/** All providers but Stripe, without which no release can be built. */
const { Stripe: _needed, ...OPTIONAL_PROVIDERS } = PROVIDER_SETTINGS;
/**
 * The later spread wins, so the sample values of the optional providers are replaced while all
 * other sample settings stay.
 */
const WITHOUT_PROVIDERS = {
  ...sampleRelease(),
  ...Object.fromEntries(
    Object.values(OPTIONAL_PROVIDERS)
      .flat()
      .map((name) => [name.toUpperCase(), '']),
  ),
};

/**
 * Kept in alphabetical order, because the names found in the manifest are sorted before the
 * comparison.
 */
const ANDROID_PERMISSIONS = `ACCESS_COARSE_LOCATION ACCESS_FINE_LOCATION INTERNET MODIFY_AUDIO_SETTINGS
  READ_EXTERNAL_STORAGE RECORD_AUDIO VIBRATE WRITE_EXTERNAL_STORAGE`.split(/\s+/);

/**
 * In the order in which they stand in the generated file, since that list is compared without
 * sorting.
 */
const IOS_PERMISSIONS = ['Camera', 'LocationWhenInUse', 'Microphone', 'Motion', 'PhotoLibrary'];

describe('the native projects', { timeout: 300_000 }, () => {
  /** A copy of the project is used, so that the developer's own folders `android` and `ios` don't change. */
  let copy: string;
  const read = (file: string) => readFileSync(`${copy}/${file}`, 'utf8');
  // Gives the first group of each match, in the order of the file. The pattern needs the flag `g`,
  // without which `matchAll` throws, and a group to pick out.
  const found = (file: string, pattern: RegExp) => [...read(file).matchAll(pattern)].map(([, name]) => name);

  beforeEach(() => {
    copy = mkdtempSync(`${tmpdir()}/tevrin-`);
    // These are real copies, so whatever the command rewrites in them stays out of the repository.
    for (const file of ['app.json', 'app.config.ts', 'package.json', '.env.example'])
      cpSync(`${REPOSITORY}/${file}`, `${copy}/${file}`);
    // Links spare copying large folders such as `node_modules`. The type `junction` matters only
    // on Windows, where it needs no special rights.
    for (const folder of ['assets', 'src', 'scripts', 'node_modules'])
      symlinkSync(`${REPOSITORY}/${folder}`, `${copy}/${folder}`, 'junction');
  });
  // Removes the links themselves and not the folders that they point to.
  afterEach(() => rmSync(copy, { recursive: true }));

  it.each([
    ['no provider but for cards', WITHOUT_PROVIDERS, false],
    ['all providers', sampleRelease(), true],
  ])('with %s ask for what the app uses, in Chinese', async (_name, settings, hasProviders) => {
    await expo(['prebuild', '--no-install'], settings, copy);
    // True if the file holds the package's name in single quotes, which is how the generated files
    // list packages to be left out.
    const leavesOut = (file: string, name: string) => read(file).includes(`'${name}'`);
    const manifest = 'android/app/src/main/AndroidManifest.xml';
    // Takes the last part of each name, such as `INTERNET` from `android.permission.INTERNET`.
    // Entries marked "remove" after their name are passed over, since they take a permission away.
    expect(found(manifest, /<uses-permission [^>]*?\.(\w+)"(?![^>]*"remove")/g).sort()).toEqual(
      ANDROID_PERMISSIONS,
    );
    expect(read(manifest)).not.toContain('<service');
    expect(found(manifest, /allowBackup="(\w+)"/g)).toEqual(['false']);
    expect(found(manifest, /pathPrefix="([^"]+)"/g)).toEqual(['/share', '/share']);
    expect(found(manifest, /StripeFileProvider" tools:node="(\w+)"/g)).toEqual(['remove']);
    expect(found(manifest, /RESTRICTED_RESIZABILITY" android:value="(\w+)"/g)).toEqual(['true']);
    // The package name gives the folder: `com.example.app` would become `com/example/app`.
    const activity = `android/app/src/main/java/${settings.ANDROID_PACKAGE?.replaceAll('.', '/')}/MainActivity.kt`;
    // The order counts here: the intent is changed and stored before the call to `super`, which
    // hands it on to React Native.
    expect(read(activity)).toMatch(
      /fun onNewIntent\(.*\s.*ACTION_VIEW.*removeExtra.*\s+setIntent\(intent\)\s+super\.onNewIntent/,
    );
    // Likewise for a start with a saved state: the plain main intent must be in place before
    // `super.onCreate` runs.
    expect(read(activity)).toMatch(
      /ACTION_VIEW.*removeExtra[^}]*\s+if \(savedInstanceState.*\ssetIntent\(Intent\(Intent.ACTION_MAIN\)\)[^}]*\ssuper\.onCreate/,
    );
    expect(found('android/app/build.gradle', /applicationId '([^']+)'/g)).toEqual([settings.ANDROID_PACKAGE]);
    // On Android the messaging package is left out in both cases, while the iOS check further down
    // expects it to be left out only without providers.
    expect(leavesOut('android/settings.gradle', '@react-native-firebase/messaging')).toBe(true);
    expect(leavesOut('android/settings.gradle', 'react-native-fbsdk-next')).toBe(!hasProviders);
    expect(read('android/app/build.gradle').includes('google-services')).toBe(hasProviders);
    expect(found('android/gradle.properties', /enableMinifyInReleaseBuilds=(\w+)/g)).toEqual(['true']);
    expect(found('android/gradle.properties', /^org.gradle.jvmargs=(.+)/gm)).toEqual([
      '-Xmx4096m -XX:MaxMetaspaceSize=1024m',
    ]);
    expect(found('android/app/proguard-rules.pro', /^-dontwarn (.+)/gm)).toEqual([
      'com.stripe.android.pushProvisioning.**',
    ]);

    // On Windows, Expo makes no project for iOS.
    if (process.platform === 'win32') return;
    const plist = 'ios/Tevrin/Info.plist';
    // The permission for tracking is expected only with all providers, and as the last entry.
    const iosPermissions = [...IOS_PERMISSIONS, ...(hasProviders ? ['UserTracking'] : [])];
    expect(found(plist, /NS(\w+)UsageDescription/g)).toEqual(iosPermissions);
    // Matches only descriptions with at least one Chinese character. Comparing with the same list
    // as above means that none may be in another language alone.
    expect(found(plist, /NS(\w+)UsageDescription<\/key>\s*<string>[^<]*\p{Script=Han}/gu)).toEqual(
      iosPermissions,
    );
    expect(read(plist)).not.toMatch(/<string>(audio|fetch|location)</);
    expect(read(plist)).toContain('<string>$(PRODUCT_MODULE_NAME).SceneDelegate</string>');
    expect(read(plist)).toMatch(/StatusBarAppearance<\/key>\s*<false\/>/);
    const startsFirebase = /{ FirebaseApp\.configure\(\) }\s+\/\/.*\s+return super\.application\(/;
    expect(startsFirebase.test(read('ios/Tevrin/AppDelegate.swift'))).toBe(hasProviders);
    expect(leavesOut('ios/Podfile', '@react-native-firebase/messaging')).toBe(!hasProviders);
    expect(read('ios/Podfile').includes('AnalyticsWithoutAdIdSupport = true')).toBe(hasProviders);
    expect(read('ios/Podfile')).toContain('$StripeDisableSPM = true');
    expect(read('ios/Podfile.properties.json').includes('FBSDKCoreKit')).toBe(hasProviders);
    expect(read('ios/Tevrin/Tevrin.entitlements').includes('applesignin')).toBe(hasProviders);
  });

  it('and the bundles of a release are not made from the settings for development', async () => {
    // Valid release settings with a single switch added, so that nothing else can be the cause of
    // the refusal.
    const settings = { ...sampleRelease(), DEV_HANDLES: 'true' };
    // Both ways to a release are tried, the native project and the bundle, as each must refuse by
    // itself.
    for (const command of [
      ['prebuild', '--no-install'],
      ['export', '--platform', 'android'],
    ])
      await expect(expo(command, settings, copy)).rejects.toThrow('EXPO_PUBLIC_DEV_HANDLES is on');
  });
});
