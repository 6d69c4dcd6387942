import { type ChildProcess, spawn } from 'node:child_process';
import { startLocalServer } from '@local-server/server';
import { quietly } from './bundle';
import { APP_PORT, demandFreePorts, isTaken, SERVER_PORT } from './ports.mjs';
import { loadSettings } from './settings';

const startApp = (): ChildProcess => {
  const app = spawn(process.execPath, ['node_modules/expo/bin/cli', 'start', '--port', String(APP_PORT)], {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, ...quietly, CI: '' },
  });
  app.on('exit', (code) => process.exit(code ?? 0));
  return app;
};

/** Starts the local server and the app, and prints the address of the page that shows two phones. */
const start = async (): Promise<void> => {
  loadSettings();
  await demandFreePorts();
  await startLocalServer({ port: SERVER_PORT });
  const app = startApp();
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => app.kill(signal));
  while (!(await isTaken(APP_PORT))) await new Promise((wait) => setTimeout(wait, 300));
  console.log(`\nTwo phones, a student's and a tutor's: http://localhost:${SERVER_PORT}/phones\n`);
};

start();
