import { spawn } from 'node:child_process';
import { installMissing } from './install.mjs';

/**
 * Runs a command of this folder. It works on a machine that has only Node.js, as missing packages are installed first.
 */
const [tool, ...words] = process.argv.slice(2);
installMissing();
const child = spawn(process.execPath, ['--import', 'tsx', `scripts/${tool}.ts`, ...words], {
  stdio: 'inherit',
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
child.on('exit', (code) => process.exit(code ?? 1));
