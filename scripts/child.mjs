import { spawn } from 'node:child_process';

const SIGNALS = ['SIGINT', 'SIGTERM', 'SIGHUP'];

/**
 * Runs a command until it has ended, and returns its exit code. The command is told to end when this program is, and
 * when whoever started this program has gone; with `atOnce`, it isn't left the time to tidy up.
 */
export const run = (command, words, { atOnce = false } = {}) =>
  new Promise((resolve, reject) => {
    const child = spawn(command, words, { stdio: 'inherit' });
    const end = (signal) => child.kill(atOnce ? 'SIGKILL' : signal);
    for (const signal of SIGNALS) process.on(signal, end);
    const parent = process.ppid;
    const watch = setInterval(() => process.ppid !== parent && end('SIGTERM'), 1000);
    child.on('error', reject);
    child.on('exit', (code) => {
      clearInterval(watch);
      for (const signal of SIGNALS) process.off(signal, end);
      resolve(code ?? 1);
    });
  });
