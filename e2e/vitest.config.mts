import { availableParallelism } from 'node:os';
import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';

const isLong = ({ moduleId }: TestSpecification) =>
  Number(/runningOnPhones|mainRoad|everyPage|reachingThePage/.test(moduleId));

/** Starts the longest files first. If they started last, they would run on alone at the end. */
class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    return (await super.sort(files)).sort((one, other) => isLong(other) - isLong(one));
  }
}

/** Runs the journeys in a real browser, with the browser build in `dist/web`. Each file has its own local server. */
export default defineConfig({
  root: import.meta.dirname,
  resolve: { tsconfigPaths: true, extensions: ['.web.ts', '.ts', '.tsx', '.js', '.mjs'] },
  test: {
    include: ['**/*.test.ts'],
    globalSetup: ['../scripts/testSettings.ts', 'support/beforeWorkers.ts'],
    testTimeout: 120_000,
    hookTimeout: 60_000,
    // As long as the app itself waits for replies. The usual second is too short on a busy machine.
    expect: { poll: { timeout: 30_000 } },
    // A journey waits for most of its time, so a core can serve more than one.
    maxWorkers: Math.round(availableParallelism() * 1.5),
    sequence: { sequencer: LongestFirst },
  },
});
