import { run } from './child.mjs';
import { installMissing } from './install.mjs';
import { demandFreePorts } from './ports.mjs';

const OLDEST_NODE = [20, 19];

const demandNode = () => {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major > OLDEST_NODE[0] || (major === OLDEST_NODE[0] && minor >= OLDEST_NODE[1])) return;
  console.error(
    `This needs Node.js ${OLDEST_NODE.join('.')} or later, and runs on ${process.versions.node}.`,
  );
  process.exit(1);
};

/**
 * Runs a command of this folder. It works on a machine that has only Node.js, as missing packages are installed first.
 */
const [tool, ...words] = process.argv.slice(2);
demandNode();
if (tool === 'start') await demandFreePorts();
await installMissing();
process.exit(await run(process.execPath, ['--import', 'tsx', `scripts/${tool}.ts`, ...words]));
