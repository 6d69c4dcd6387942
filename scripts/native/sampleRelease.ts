import { PROVIDER_SETTINGS } from '../../src/config/providers';
import { readerOf, type Settings, settingsOfFile } from './buildSettings';

export const SAMPLE_HOST = 'tevrin.invalid';

/** Settings with which a release can be built, with all providers. */
export const sampleRelease = (): Settings => settingsOfFile('scripts/native/sample/release.env');

/** Settings for all providers, by the names that the app uses. The keys have the right form but open nothing. */
export const sampleProviders = (): Record<string, string> => {
  const names = Object.values(PROVIDER_SETTINGS).flat();
  return Object.fromEntries(names.map((name) => [name, readerOf(sampleRelease())(name)]));
};
