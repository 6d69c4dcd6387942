import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { defineConfig } from 'vitest/config';
import { loadSettings } from './scripts/settings.mjs';

loadSettings();

/** A test that replaces modules, globals or the clock, or starts a server, would disturb those that share its modules. */
const needsModulesOfItsOwn = (file: string): boolean =>
  /\bvi\.|startLocalServer|createWorld|from '\.\/testing'/.test(readFileSync(file, 'utf8'));

const tests = ['src', 'local-server', 'scripts']
  .flatMap((folder) => readdirSync(folder, { recursive: true }).map((file) => join(folder, String(file))))
  .filter((file) => file.endsWith('.test.ts'));

export default defineConfig({
  resolve: {
    tsconfigPaths: true,
    // Tests run in plain Node, where the twins for browsers do and the phone's own modules don't.
    extensions: ['.web.ts', '.ts', '.tsx', '.js', '.mjs'],
  },
  // A busy machine can take seconds to load the modules of a test, or to seed its server.
  test: {
    testTimeout: 60_000,
    hookTimeout: 60_000,
    projects: [
      {
        extends: true,
        test: { name: 'alone', include: tests.filter(needsModulesOfItsOwn) },
      },
      {
        extends: true,
        // Loading the same modules for each file would take most of the time.
        test: {
          name: 'sharing',
          include: tests.filter((file) => !needsModulesOfItsOwn(file)),
          isolate: false,
        },
      },
    ],
  },
});
