import { spawn } from 'node:child_process';
import { exportCommand, quietly } from './bundle';
import { onEnd } from './child.mjs';
import { loadSettings } from './settings';

interface Check {
  name: string;
  command: string;
  /** The check that must end before this one can begin. */
  after?: string;
}

/** Words for Vitest, such as the folder of some journeys. */
const words = process.argv.slice(2);

/** Whether the words, which may also be options, leave the journeys that run the phones' programs in. */
const runsPhones =
  words.length === 0 ||
  words.some((word) => word.startsWith('-') || 'e2e/native/runningOnPhones.test.ts'.includes(word));

const WEB: Check = { name: 'web bundle', command: exportCommand('web') };
const PHONES: Check = {
  name: 'the phones’ programs and their releases',
  command: 'npx tsx scripts/phonePrograms.ts',
  after: WEB.name,
};

const JOURNEYS: Check[] = [
  WEB,
  ...(runsPhones ? [PHONES] : []),
  {
    name: 'journeys in the browser and on the phones’ programs',
    command: ['npx vitest run --config e2e/vitest.config.mts', ...words.map((word) => `"${word}"`)].join(' '),
    after: runsPhones ? PHONES.name : WEB.name,
  },
];

const ALL: Check[] = [
  { name: 'types', command: 'npx tsc --noEmit' },
  { name: 'lint and format', command: 'npx biome check .' },
  { name: 'unused files, exports and packages', command: 'npx knip' },
  { name: 'unit tests', command: 'npx vitest run' },
  ...JOURNEYS,
];

interface Result {
  name: string;
  passed: boolean;
  seconds: number;
}

const HAS_GROUPS = process.platform !== 'win32';
/** How long a check that is told to end may tidy up, in milliseconds. */
const TIDYING = 5000;

/**
 * Ends a check with all programs that it has started: they are a group. On Windows they aren't, but only Ctrl+C ends
 * this program there in time, and reaches them all by itself.
 */
const endGroup = (pid = 0): void => {
  const send = (signal: NodeJS.Signals) => {
    try {
      process.kill(-pid, signal);
    } catch {
      // All of them have ended.
    }
  };
  if (!pid || !HAS_GROUPS) return;
  send('SIGTERM');
  setTimeout(send, TIDYING, 'SIGKILL').unref();
};

/** The process ids of the checks that run now. */
const running = new Set<number | undefined>();
let isEnding = false;

const endAll = (): void => {
  isEnding = true;
  for (const pid of running) endGroup(pid);
};

/** Runs a command and prints its output when it has ended, so that the outputs of parallel checks don't mix. */
const run = ({ name, command }: Check): Promise<Result> =>
  new Promise((resolve) => {
    const started = Date.now();
    const output: Buffer[] = [];
    const child = spawn(command, {
      shell: true,
      stdio: ['ignore', 'pipe', 'pipe'],
      detached: HAS_GROUPS,
    });
    running.add(child.pid);
    child.stdout.on('data', (chunk: Buffer) => output.push(chunk));
    child.stderr.on('data', (chunk: Buffer) => output.push(chunk));
    child.on('close', (code) => {
      running.delete(child.pid);
      console.log(`\n── ${name}\n${Buffer.concat(output).toString().trimEnd()}`);
      resolve({ name, passed: code === 0, seconds: Math.round((Date.now() - started) / 1000) });
    });
  });

/** `npm test` runs every check, `npm test -- chatroom` only the journeys in `e2e/chatroom`, with a new build. */
const runChecks = async (): Promise<void> => {
  loadSettings();
  Object.assign(process.env, quietly);
  onEnd(endAll);
  const started = new Map<string, Promise<Result>>();
  for (const check of words.length > 0 ? JOURNEYS : ALL) {
    const before = check.after ? started.get(check.after) : undefined;
    started.set(
      check.name,
      Promise.resolve(before).then((result) =>
        // Without a new build, the journeys would walk through an old one.
        isEnding || result?.passed === false ? { name: check.name, passed: false, seconds: 0 } : run(check),
      ),
    );
  }
  const results = await Promise.all(started.values());
  console.log('');
  for (const { name, passed, seconds } of results)
    console.log(`${passed ? '✓' : '✗'} ${name} (${seconds} s)`);
  const failed = results.filter(({ passed }) => !passed).length;
  console.log(`\n${results.length - failed} passed, ${failed} failed`);
  process.exit(failed > 0 ? 1 : 0);
};

runChecks();
