/** The command that builds the app's bundle for a platform, in `dist/<platform>`. */
export const exportCommand = (platform: 'android' | 'ios' | 'web'): string =>
  `npx expo export --platform ${platform} --output-dir dist/${platform}`;

/** Settings with which Expo connects to nothing outside this machine and asks no questions. */
export const quietly = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  // Without this, a start downloads a debugger of 110 MB in the background and announces itself to the local network.
  EXPO_UNSTABLE_HEADLESS: '1',
  CI: '1',
};
