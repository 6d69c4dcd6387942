import { defineConfig } from 'vitest/config';
import { loadSettings } from './tools/settings';

loadSettings();

export default defineConfig({
  resolve: {
    tsconfigPaths: true,
    // Tests run in plain Node, where the twins for browsers do and the phone's own modules don't.
    extensions: ['.web.ts', '.ts', '.tsx', '.js', '.mjs'],
  },
  // A busy machine can take seconds to load the modules of a test, or to seed its server.
  test: {
    include: ['src/**/*.test.ts', 'local-server/**/*.test.ts', 'tools/**/*.test.ts'],
    testTimeout: 60_000,
    hookTimeout: 60_000,
  },
});
