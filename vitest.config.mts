import { readdirSync, readFileSync } from 'node:fs';
import { defineConfig } from 'vitest/config';

/**
 * True for tests that replace modules, globals or the clock, or start a server. They would disturb other tests that
 * run with the same modules.
 */
const needsModulesOfItsOwn = (file: string): boolean =>
  /\bvi\.|startLocalServer|createWorld|from '\.\/testing'/.test(readFileSync(file, 'utf8'));

// With `/` on Windows too, since Vitest reads these names as patterns, in which `\\` means something else.
const tests = ['src', 'local-server', 'scripts']
  .flatMap((folder) => readdirSync(folder, { recursive: true }).map((file) => `${folder}/${file}`))
  .map((file) => file.replaceAll('\\', '/'))
  .filter((file) => file.endsWith('.test.ts'));

export default defineConfig({
  resolve: {
    tsconfigPaths: true,
    // Tests run in plain Node.js. There the files for browsers (`.web.ts`) work, the phone's own modules don't.
    extensions: ['.web.ts', '.ts', '.tsx', '.js', '.mjs'],
  },
  // Long limits: a busy machine can take seconds to load a test's modules or to seed its server.
  test: {
    globalSetup: 'scripts/testSettings.ts',
    testTimeout: 60_000,
    hookTimeout: 60_000,
    projects: [
      {
        extends: true,
        test: { name: 'alone', include: tests.filter(needsModulesOfItsOwn) },
      },
      {
        extends: true,
        // These files share their modules, as loading them for each file would take most of the time.
        test: {
          name: 'sharing',
          include: tests.filter((file) => !needsModulesOfItsOwn(file)),
          isolate: false,
        },
      },
    ],
  },
});
