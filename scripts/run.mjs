import { spawn } from 'node:child_process';
import { installMissing } from './install.mjs';

/** Runs one of the tools of this folder on a machine that may have nothing but Node.js. */
const [tool, ...words] = process.argv.slice(2);
installMissing();
const child = spawn(process.execPath, ['--import', 'tsx', `scripts/${tool}.ts`, ...words], {
  stdio: 'inherit',
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
child.on('exit', (code) => process.exit(code ?? 1));
