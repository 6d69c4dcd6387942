import { spawn } from 'node:child_process';
import { readFileSync } from 'node:fs';

const SIGNALS = ['SIGINT', 'SIGTERM', 'SIGHUP'];

/**
 * The programs that wait for this one. On Linux, npm may wait behind a shell, which would live on without it; shells of
 * other systems make way for what they start.
 */
const waiting = () => {
  const parent = process.ppid;
  try {
    const [, name, itsParent] = readFileSync(`/proc/${parent}/stat`, 'utf8').match(/\((.*)\) \S (\d+)/);
    return name === 'sh' ? `${parent} ${itsParent}` : `${parent}`;
  } catch {
    return `${parent}`;
  }
};

// Nobody reads the output any more, as after `npm test | head`. That ends this program like a signal.
process.stdout.on('error', () => process.emit('SIGTERM', 'SIGTERM'));

/**
 * Calls `end` with a signal when this program is told to end, and when whoever started it has gone. The function
 * returned stops that.
 */
export const onEnd = (end) => {
  for (const signal of SIGNALS) process.on(signal, end);
  const starters = waiting();
  const watch = setInterval(() => {
    if (waiting() === starters) return;
    clearInterval(watch);
    end('SIGTERM');
  }, 1000);
  return () => {
    clearInterval(watch);
    for (const signal of SIGNALS) process.off(signal, end);
  };
};

/**
 * Runs a command until it has ended, and returns its exit code. It is told to end together with this program, by
 * `killSignal` if the options have one.
 */
export const run = (command, words, options = {}) =>
  new Promise((resolve, reject) => {
    const child = spawn(command, words, { stdio: 'inherit', ...options });
    const stopWatching = onEnd((signal) => child.kill(options.killSignal ?? signal));
    child.on('error', reject);
    child.on('exit', (code) => {
      stopWatching();
      resolve(code ?? 1);
    });
  });
