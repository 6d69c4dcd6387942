import { defineConfig } from 'vitest/config';
import { loadSettings } from './tools/settings';

loadSettings();

export default defineConfig({
  resolve: {
    tsconfigPaths: true,
    // Tests run in plain Node, where the twins for browsers do and the phone's own modules don't.
    extensions: ['.web.ts', '.ts', '.tsx', '.js', '.mjs'],
  },
  test: { include: ['src/**/*.test.ts', 'local-server/**/*.test.ts'] },
});
