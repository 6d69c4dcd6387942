import { execSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';

const isUpToDate = () => {
  const installed = 'node_modules/.package-lock.json';
  return existsSync(installed) && statSync(installed).mtimeMs >= statSync('package-lock.json').mtimeMs;
};

/** Installs the packages if those in `package-lock.json` aren't installed yet. */
export const installMissing = () => {
  if (isUpToDate()) return;
  console.log('Installing packages ...');
  execSync('npm ci --no-audit --no-fund --loglevel=error', { stdio: 'inherit' });
};
