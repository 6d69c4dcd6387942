import { existsSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { setTimeout as pause } from 'node:timers/promises';
import { run } from './child.mjs';

/** npm writes this list at the end of an installation. */
const INSTALLED = 'node_modules/.package-lock.json';

const packagesIn = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {});

const isUpToDate = () => {
  const installed = packagesIn(INSTALLED);
  return Object.entries(packagesIn('package-lock.json')).every(([folder, { integrity, optional }]) => {
    if (folder === '') return true;
    // Most optional packages are made for one system, and missing on the others.
    if (!installed[folder]) return optional;
    return installed[folder].integrity === integrity && existsSync(`${folder}/package.json`);
  });
};

/**
 * Every start that installs packages keeps a file with this name and its process id, and writes it anew each second.
 * One that has grown old was left by a start that was killed.
 */
const TICKET = '.installing-';
const OLD = 10_000;

const ownTicket = `${TICKET}${process.pid}`;
const takeTicket = () => writeFileSync(ownTicket, '');
const returnTicket = () => rmSync(ownTicket, { force: true });

const isAnotherInstalling = () =>
  readdirSync('.')
    .filter((name) => name.startsWith(TICKET) && name !== ownTicket)
    .some((name) => Date.now() - (statSync(name, { throwIfNoEntry: false })?.mtimeMs ?? 0) < OLD);

/** Waits until no other start installs packages. Two at once would leave packages that lack files. */
const waitForTurn = async () => {
  takeTicket();
  if (isAnotherInstalling()) console.log('Another start is installing packages. Waiting for its end ...');
  while (isAnotherInstalling()) {
    // Two that come at the same moment both step back, and return one after the other.
    returnTicket();
    await pause(500 + Math.random() * 1000);
    takeTicket();
  }
};

const install = async () => {
  if (isUpToDate()) return 0;
  console.log('Installing packages ...');
  // Without this list, an installation that is interrupted can't pass for a whole one.
  rmSync(INSTALLED, { force: true });
  const words = ['ci', '--no-audit', '--no-fund', '--loglevel=error'];
  // On Windows npm is a script, which only the shell can run. Elsewhere a shell would stand between, and end alone.
  const [command, ...start] = process.platform === 'win32' ? ['cmd', '/c', 'npm'] : ['npm'];
  // npm would tidy up for minutes, and the next installation begins with an empty folder anyway.
  return run(command, [...start, ...words], { killSignal: 'SIGKILL' });
};

/** Installs the packages if those in `package-lock.json` aren't installed yet, and ends the program if that fails. */
export const installMissing = async () => {
  if (isUpToDate()) return;
  await waitForTurn();
  const renewal = setInterval(takeTicket, 1000);
  const code = await install();
  clearInterval(renewal);
  returnTicket();
  if (code !== 0) process.exit(code);
};
