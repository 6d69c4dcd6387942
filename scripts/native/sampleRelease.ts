import { PROVIDER_SETTINGS } from '../../src/config/providers';
import { readerOf, type Settings, settingsOfFile } from './buildSettings';

export const SAMPLE_HOST = 'tevrin.invalid';

/** Settings that pass for those of a release, with every provider. */
export const sampleRelease = (): Settings => settingsOfFile('scripts/native/sample/release.env');

/** Every provider, with keys of the right shape that open nothing, by the names that the app uses. */
export const sampleProviders = (): Record<string, string> => {
  const names = Object.values(PROVIDER_SETTINGS).flat();
  return Object.fromEntries(names.map((name) => [name, readerOf(sampleRelease())(name)]));
};
