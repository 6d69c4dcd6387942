import { execFile } from 'node:child_process';
import { mkdirSync, readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { promisify } from 'node:util';
import { startLocalServer } from '@local-server/server';
import { expo } from '../../e2e/native/programs';
import { settingsFor } from '../../e2e/support/phone';
import { type Figure, typical } from './figures';
import type { StartProfile } from './startOnStandIn';

const PROGRAM = 'dist/bench/android.js';
const MAP = 'dist/bench/android.map';
const STARTS = 8;

/** Node.js interprets the code, as a phone does, and doesn't compile it while it runs. */
const WITHOUT_JIT = ['--jitless', '--no-lazy'];

/** Pages outside `auth`. A feature's `screens.ts` doesn't count, as it only tells where its pages are. */
const OF_OTHER_PAGES = /^src\/pages\/(?!auth\/)(?!\w+\/screens\.ts$)/;

export const bundleAndroid = async (): Promise<void> => {
  mkdirSync('dist/bench', { recursive: true });
  const files = ['--entry-file', 'src/app/index.ts', '--bundle-output', PROGRAM, '--sourcemap-output', MAP];
  await expo(['export:embed', '--platform', 'android', ...files, '--dev', 'false', '--minify', 'false']);
};

/** The source file for each line of the program. Lines before the first module belong to none. */
const filesByLine = (): string[] => {
  const map = new SourceMap(JSON.parse(readFileSync(MAP, 'utf8')));
  const lines = readFileSync(PROGRAM, 'utf8').split('\n');
  const starts = lines.flatMap((text, line) => (text.startsWith('__d(') ? line : []));
  const files = lines.map(() => '');
  for (const [place, start] of starts.entries()) {
    const end = starts[place + 1] ?? lines.length;
    const entry = map.findEntry(end - 1, 0);
    const source = 'originalSource' in entry && entry.generatedLine >= start ? entry.originalSource : '';
    files.fill(source.replace(/^.*?(node_modules|src)\//, '$1/'), start, end);
  }
  return files;
};

const startOnce = async (port: number): Promise<StartProfile> => {
  const words = ['scripts/bench/startOnStandIn.ts', PROGRAM, JSON.stringify(settingsFor(port))];
  const { stdout } = await promisify(execFile)(process.execPath, [
    ...WITHOUT_JIT,
    '--import',
    'tsx',
    ...words,
  ]);
  return JSON.parse(stdout.trim().split('\n').at(-1) ?? '');
};

/**
 * Measures the time from the program's first line until the role choice is drawn, for the app's own code (`src`) and
 * its libraries (`node_modules`). The samples of a profiler are counted in two ways: `running` for the module whose
 * code was running, and `loading` for the module that was being loaded. Waiting, garbage collection and the simulated
 * phone don't count.
 */
export const measureStart = async (): Promise<Figure[]> => {
  const files = filesByLine();
  const server = await startLocalServer({ port: 0 });
  const profiles: StartProfile[] = [];
  try {
    while (profiles.length < STARTS) profiles.push(await startOnce(server.port));
  } finally {
    await server.stop();
  }

  const timeIn = (folder: string, kind: 'running' | 'loading') =>
    typical(
      profiles.map((profile) =>
        profile[kind].reduce((sum, [line, time]) => (files[line]?.startsWith(folder) ? sum + time : sum), 0),
      ),
    );
  const loaded = new Set(profiles.flatMap(({ modules }) => modules.map((line) => files[line] ?? '')));
  if (!loaded.has('src/pages/auth/StartPage.tsx'))
    throw new Error('The modules that ran were not recognised');
  const pages = [...loaded].filter((file) => OF_OTHER_PAGES.test(file));
  for (const file of pages) console.log(`Ran before the role choice: ${file}`);
  return [
    ...(['running', 'loading'] as const).map((kind) => ({
      name: `Android start: own / libraries, ${kind}`,
      unit: 'ms',
      measured: timeIn('src/', kind),
      against: timeIn('node_modules/', kind),
      limit: 0.5,
    })),
    {
      name: 'Android start: page modules outside auth',
      measured: pages.length,
      against: 0,
      limit: { more: 0 },
    },
  ];
};
