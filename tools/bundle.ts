import { execFileSync } from 'node:child_process';
import { loadSettings } from './settings';

export type BundlePlatform = 'android' | 'ios' | 'web';

/** Makes the app's bundle for a platform in `dist/<platform>`, without asking anything outside this machine. */
export const exportBundle = (platform: BundlePlatform): void => {
  loadSettings();
  execFileSync('npx', ['expo', 'export', '--platform', platform, '--output-dir', `dist/${platform}`], {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
  });
};
