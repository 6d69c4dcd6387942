import { existsSync, readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';

/** Settings by name, without the prefix `EXPO_PUBLIC_`. */
export type Settings = Record<string, string | undefined>;

export const PREFIX = 'EXPO_PUBLIC_';

export const settingsIn = (variables: Settings): Settings =>
  Object.fromEntries(
    Object.entries(variables).flatMap(([name, value]) =>
      name.startsWith(PREFIX) ? [[name.slice(PREFIX.length), value]] : [],
    ),
  );

export const settingsOfFile = (file: string): Settings =>
  existsSync(file) ? settingsIn({ ...parseEnv(readFileSync(file, 'utf8')) }) : {};

/** Reads settings by the names that the app uses. One of them has a small letter. */
export const readerOf =
  (settings: Settings) =>
  (name: string): string =>
    settings[name.toUpperCase()] ?? '';
