import { appendFileSync, readFileSync } from 'node:fs';
import type { ConfigContext, ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  CodeGenerator,
  withAndroidManifest,
  withDangerousMod,
  withGradleProperties,
  withInfoPlist,
  withMainActivity,
} from 'expo/config-plugins';
import { isSetUp } from '../../src/config/providers';
import { BUILD_NUMBER, VERSION_NAME } from '../../src/config/version';
import { readerOf, type Settings, settingsIn, settingsOfFile } from './buildSettings';
import { releaseFaults } from './releaseFaults';
import { FACEBOOK_PODS, FIREBASE_PODS, withProviders } from './withProviders';

const SHARE_LINKS = [
  'STUDENT_SHARE_LINK',
  'TUTOR_SHARE_LINK',
  'POST_SHARE_LINK',
  'COURSE_SHARE_LINK',
  'COURSE_TUTOR_SHARE_LINK',
] as const;

const stopUnfitRelease = (settings: Settings, root: string): void => {
  const faults = releaseFaults(settings, {
    example: settingsOfFile(`${root}/.env.example`),
    local: settingsOfFile(`${root}/.env`),
    production: settingsOfFile(`${root}/.env.production`),
  });
  if (faults.length > 0) throw new Error(`These settings are not fit for a release:\n${faults.join('\n')}`);
};

/** `expo-task-manager` also asks for background fetching. Here it only receives push messages. */
const withPushesAloneInBackground = (config: ExpoConfig): ExpoConfig =>
  withInfoPlist(config, (mod) => {
    mod.modResults.UIBackgroundModes = ['remote-notification'];
    return mod;
  });

/** Makes Xcode write a source map. Without it nobody can read the crash reports of a release. */
const withSourceMap = (config: ExpoConfig): ExpoConfig =>
  withDangerousMod(config, [
    'ios',
    (mod) => {
      const file = `${mod.modRequest.platformProjectRoot}/.xcode.env`;
      const line = 'export SOURCEMAP_FILE="$PROJECT_DIR/main.jsbundle.map"\n';
      if (!readFileSync(file, 'utf8').includes(line)) appendFileSync(file, line);
      return mod;
    },
  ]);

/** A link on a web page can bring values of its own. With this one it would pass for a tapped notification. */
const DROP_FAKED_TAP = `\
    if (intent.action == Intent.ACTION_VIEW) intent.removeExtra("google.message_id")`;

/** React Native ignores a link or notification that is tapped while it starts, and then reads the screen's intent. */
const KEEP_NEW_INTENT = `\
  override fun onNewIntent(intent: Intent) {
${DROP_FAKED_TAP}
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;

/** Android opens a screen again with the intent that opened it first, which the app has followed by then. */
const DROP_OLD_INTENT = `\
    val isFromRecentApps = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromRecentApps) setIntent(Intent(Intent.ACTION_MAIN))`;

const withEachIntentOnce = (config: ExpoConfig): ExpoConfig =>
  withMainActivity(config, (mod) => {
    const activity = mod.modResults;
    const insertBefore = (anchor: RegExp, tag: string, newSrc: string) => {
      const place = { src: activity.contents, anchor, offset: 0, comment: '//' };
      activity.contents = CodeGenerator.mergeContents({ ...place, tag, newSrc }).contents;
    };
    activity.contents = AndroidConfig.CodeMod.addImports(
      activity.contents,
      ['android.content.Intent'],
      false,
    );
    insertBefore(/override fun onCreate\(/, 'keep-new-intent', KEEP_NEW_INTENT);
    insertBefore(/super\.onCreate\(null\)/, 'drop-faked-tap', DROP_FAKED_TAP);
    insertBefore(/super\.onCreate\(null\)/, 'drop-old-intent', DROP_OLD_INTENT);
    return mod;
  });

/** Keeps the app upright on tablets and unfolded phones too, where Android 16 would let it turn. */
const withPortraitEverywhere = (config: ExpoConfig): ExpoConfig =>
  withAndroidManifest(config, (mod) => {
    const name = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';
    const property = [{ $: { 'android:name': name, 'android:value': 'true' } }];
    Object.assign(AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults), { property });
    return mod;
  });

/** With the memory that the template gives to Gradle, a release for Android doesn't get built. */
const withMemoryForReleases = (config: ExpoConfig): ExpoConfig =>
  withGradleProperties(config, (mod) => {
    mod.modResults = AndroidConfig.BuildProperties.updateAndroidBuildProperty(
      mod.modResults,
      'org.gradle.jvmargs',
      '-Xmx4096m -XX:MaxMetaspaceSize=1024m',
    );
    return mod;
  });

/** Adds the settings to `app.json`. All bundles and native projects are made with this. */
export const appConfig = ({ config, projectRoot }: ConfigContext): ExpoConfig => {
  const settings = settingsIn(process.env);
  const read = readerOf(settings);
  if (read('ENVIRONMENT') === 'PRODUCTION') stopUnfitRelease(settings, projectRoot);

  // Phones allow unencrypted connections only if the build asks for them. It does if one of its servers has such an
  // address. The app encrypts its socket messages in any case.
  const usesPlainAddresses = Object.values(settings).some((value) => /^(ws|http):/.test(value ?? ''));
  // These links open the app if it is installed. The other pages of their hosts stay in the browser.
  const links = SHARE_LINKS.map(read).flatMap((address) => (address ? [new URL(address)] : []));

  const app: ExpoConfig = {
    ...config,
    name: config.name ?? 'Tevrin',
    slug: config.slug ?? 'tevrin',
    version: VERSION_NAME,
    ios: {
      ...config.ios,
      buildNumber: String(BUILD_NUMBER),
      associatedDomains: links.map(({ hostname }) => `applinks:${hostname}`),
      infoPlist: {
        ...config.ios?.infoPlist,
        NSAppTransportSecurity: { NSAllowsArbitraryLoads: usesPlainAddresses },
      },
    },
    android: {
      ...config.android,
      versionCode: BUILD_NUMBER,
      // The same name as in the store's address, to which the app sends users for an update.
      package: read('ANDROID_PACKAGE') || undefined,
      intentFilters: links.map(({ hostname, pathname }) => ({
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: { scheme: 'https', host: hostname, pathPrefix: pathname },
      })),
    },
    plugins: [
      ...(config.plugins ?? []),
      [
        'expo-build-properties',
        {
          android: {
            usesCleartextTraffic: usesPlainAddresses,
            // Stripe names these classes but doesn't ship them, at which a release would stop.
            extraProguardRules: '-dontwarn com.stripe.android.pushProvisioning.**',
          },
          ios: {
            ...(isSetUp('Firebase', read) && FIREBASE_PODS),
            ...(isSetUp('Facebook', read) && FACEBOOK_PODS),
          },
        },
      ],
    ],
  };
  const forIphones = withSourceMap(withPushesAloneInBackground(app));
  const forAndroid = withMemoryForReleases(withPortraitEverywhere(withEachIntentOnce(forIphones)));
  return withProviders(forAndroid, read);
};
