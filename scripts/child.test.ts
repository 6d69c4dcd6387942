/*
 * Checks that `run` passes an end down a chain of programs. The test starts a program that runs a
 * second one, which runs `LAST`, and then watches only the process ID of that last one.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { expect, it } from 'vitest';

const { execPath } = process;
const CHILD = JSON.stringify(`${import.meta.dirname}/child.mjs`);

/** A program that runs another one, and writes all the time. */
const running = (program: string): string => `
  import { run } from ${CHILD};
  setInterval(() => console.log('working'), 50);
  process.exit(await run(${JSON.stringify(execPath)}, ['--input-type=module', '-e', ${JSON.stringify(program)}]));`;

/**
 * Reports its ID on stderr, which each `run` inherits, so 'working' on stdout doesn't mix with it.
 */
const LAST = `console.error(process.pid); setInterval(() => {}, 1000);`;

/**
 * Signal 0 only asks whether the process exists, and throws if it doesn't.
 */
const lives = (pid: number): boolean => {
  try {
    return process.kill(pid, 0);
  } catch {
    return false;
  }
};

it.each<[string, (program: ChildProcess) => void]>([
  ['it is told to end', (program) => program.kill('SIGTERM')],
  ['it is killed', (program) => program.kill('SIGKILL')],
  ['nobody reads its output any more', (program) => program.stdout?.destroy()],
])('ends what a program has started when %s', async (_cause, end) => {
  const program = spawn(execPath, ['--input-type=module', '-e', running(running(LAST))], {
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  const last = Number(await once(program.stderr, 'data'));
  expect(lives(last)).toBe(true);
  end(program);
  // After SIGKILL nothing is passed on: the second program notices at its next check, up to a
  // second later.
  await expect.poll(() => lives(last), { timeout: 10_000 }).toBe(false);
});
