import type { ConfigContext, ExpoConfig } from 'expo/config';

/**
 * Phones refuse connections without encryption of their own unless the build asks for them. It does when one of its
 * servers is reached that way; the frames of the socket are encrypted by the app in any case.
 */
const usesPlainAddresses = Object.entries(process.env).some(
  ([name, value]) => name.startsWith('EXPO_PUBLIC_') && /^(ws|http):/.test(value ?? ''),
);

/** Hosts of the shared links, which open the app where it is installed. */
const linkHosts = [
  process.env.EXPO_PUBLIC_STUDENT_SHARE_LINK,
  process.env.EXPO_PUBLIC_TUTOR_SHARE_LINK,
].flatMap((address) => (address ? [new URL(address).hostname] : []));

export default ({ config }: ConfigContext): ExpoConfig => ({
  ...config,
  name: config.name ?? 'Tevrin',
  slug: config.slug ?? 'tevrin',
  ios: {
    ...config.ios,
    associatedDomains: linkHosts.map((host) => `applinks:${host}`),
    infoPlist: { NSAppTransportSecurity: { NSAllowsArbitraryLoads: usesPlainAddresses } },
  },
  android: {
    ...config.android,
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: linkHosts.map((host) => ({ scheme: 'https', host })),
      },
    ],
  },
  plugins: [
    ...(config.plugins ?? []),
    ['expo-build-properties', { android: { usesCleartextTraffic: usesPlainAddresses } }],
  ],
});
