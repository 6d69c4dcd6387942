import { buildPrograms, PLATFORMS } from '../e2e/native/programs';
import { loadSettings } from './settings';

/** Builds the phones' programs, which the journeys in `e2e/native` run. Side by side they would take as long. */
const run = async () => {
  loadSettings();
  for (const platform of PLATFORMS) await buildPrograms(platform);
};

run();
