import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';
import { loadSettings } from '../scripts/settings.mjs';

loadSettings();

const isLong = ({ moduleId }: TestSpecification) =>
  Number(/runningOnPhones|mainRoad|everyPage|reachingThePage/.test(moduleId));

/** These files are small and take minutes: begun last, they would run on alone. */
class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    return (await super.sort(files)).sort((one, other) => isLong(other) - isLong(one));
  }
}

/** Journeys in a real browser against the browser build in `dist/web`; each file has a local server of its own. */
export default defineConfig({
  root: import.meta.dirname,
  resolve: { tsconfigPaths: true, extensions: ['.web.ts', '.ts', '.tsx', '.js', '.mjs'] },
  test: {
    include: ['**/*.test.ts'],
    globalSetup: 'support/beforeWorkers.ts',
    testTimeout: 120_000,
    hookTimeout: 60_000,
    // As long as a phone's own waits: the usual second is too short for a busy machine.
    expect: { poll: { timeout: 30_000 } },
    maxWorkers: '100%',
    sequence: { sequencer: LongestFirst },
  },
});
