import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';

const FILE = '.env.production';

/** Creates the native projects with the release's settings only. Expo by itself would also use those in `.env`. */
const prepareRelease = (): number => {
  if (existsSync(FILE)) process.loadEnvFile(FILE);
  if (process.env.EXPO_PUBLIC_ENVIRONMENT !== 'PRODUCTION') {
    console.error(`A release needs its settings in ${FILE}, with EXPO_PUBLIC_ENVIRONMENT=PRODUCTION.`);
    return 1;
  }
  const command = ['node_modules/expo/bin/cli', 'prebuild', '--clean', ...process.argv.slice(2)];
  const env = { ...process.env, EXPO_NO_DOTENV: '1' };
  return spawnSync(process.execPath, command, { stdio: 'inherit', env }).status ?? 1;
};

process.exit(prepareRelease());
