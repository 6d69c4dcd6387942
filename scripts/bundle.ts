/** Makes the app's bundle for a platform in `dist/<platform>`. */
export const exportCommand = (platform: 'android' | 'ios' | 'web'): string =>
  `npx expo export --platform ${platform} --output-dir dist/${platform}`;

/** Keeps the bundler from asking anything outside this machine, and from waiting for answers. */
export const quietly = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  CI: '1',
  VITE_CONFIG_NATIVE_IGNORE_WARNING: 'true',
};
