import { startLocalServer } from '@local-server/server';
import { quietly } from './bundle';
import { run } from './child.mjs';
import { APP_PORT, demandFreePorts, isTaken, SERVER_PORT } from './ports.mjs';
import { loadSettings } from './settings';

const runApp = (): Promise<number> =>
  run(process.execPath, ['node_modules/expo/bin/cli', 'start', '--port', String(APP_PORT)], {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, ...quietly, CI: '' },
  });

/** Starts the local server and the app, and prints the address of the page that shows two phones. */
const start = async (): Promise<void> => {
  loadSettings();
  await demandFreePorts();
  await startLocalServer({ port: SERVER_PORT });
  runApp().then(process.exit);
  while (!(await isTaken(APP_PORT))) await new Promise((wait) => setTimeout(wait, 300));
  console.log(`\nTwo phones, a student's and a tutor's: http://localhost:${SERVER_PORT}/phones\n`);
};

start();
