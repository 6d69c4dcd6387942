import { spawnSync } from 'node:child_process';
import { installMissing } from './install.mjs';

/** Runs one of the tools of this folder on a machine that may have nothing but Node.js. */
const [tool, ...words] = process.argv.slice(2);
installMissing();
const { status } = spawnSync('npx', ['tsx', `tools/${tool}.ts`, ...words], { stdio: 'inherit' });
process.exit(status ?? 1);
