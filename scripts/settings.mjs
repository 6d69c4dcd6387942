import { existsSync } from 'node:fs';

/** Takes the settings from `.env`, and what it lacks from `.env.example`. */
export const loadSettings = () => {
  for (const file of ['.env', '.env.example']) if (existsSync(file)) process.loadEnvFile(file);
};
