import { defineConfig } from 'vitest/config';
import { loadSettings } from '../tools/settings';

loadSettings();

/** Journeys in a real browser against the browser build in `dist/web`; each file has a local server of its own. */
export default defineConfig({
  root: import.meta.dirname,
  resolve: { tsconfigPaths: true, extensions: ['.web.ts', '.ts', '.tsx', '.js', '.mjs'] },
  test: {
    include: ['**/*.test.ts'],
    globalSetup: 'support/beforeWorkers.ts',
    testTimeout: 120_000,
    hookTimeout: 60_000,
    maxWorkers: '75%',
  },
});
