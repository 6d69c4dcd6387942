import type { ConfigContext, ExpoConfig } from 'expo/config';

/**
 * Phones refuse connections without encryption of their own unless the build asks for them. It does when one of its
 * servers is reached that way; the frames of the socket are encrypted by the app in any case.
 */
const usesPlainAddresses = Object.entries(process.env).some(
  ([name, value]) => name.startsWith('EXPO_PUBLIC_') && /^(ws|http):/.test(value ?? ''),
);

export default ({ config }: ConfigContext): ExpoConfig => ({
  ...config,
  name: config.name ?? 'Tevrin',
  slug: config.slug ?? 'tevrin',
  ios: {
    ...config.ios,
    infoPlist: { NSAppTransportSecurity: { NSAllowsArbitraryLoads: usesPlainAddresses } },
  },
  plugins: [
    ...(config.plugins ?? []),
    ['expo-build-properties', { android: { usesCleartextTraffic: usesPlainAddresses } }],
  ],
});
