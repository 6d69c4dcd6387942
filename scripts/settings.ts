import { existsSync } from 'node:fs';

/** Loads the settings from `.env`, and those that it lacks from `.env.example`. */
export const loadSettings = (): void => {
  for (const file of ['.env', '.env.example']) if (existsSync(file)) process.loadEnvFile(file);
};
