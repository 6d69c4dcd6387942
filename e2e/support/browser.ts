import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';
import { unpackBrowser } from './unpackBrowser';

const { env, platform, arch } = process;

const under = (folders: (string | undefined)[], files: string[]): string[] =>
  files.flatMap((file) => folders.flatMap((folder) => (folder ? join(folder, file) : [])));

const usualPlaces = (): string[] => {
  if (platform === 'darwin')
    return under(
      ['/Applications', env.HOME && join(env.HOME, 'Applications')],
      ['Google Chrome', 'Chromium', 'Microsoft Edge'].map((name) => `${name}.app/Contents/MacOS/${name}`),
    );
  if (platform === 'win32')
    return under(
      [env.PROGRAMFILES, env['PROGRAMFILES(X86)'], env.LOCALAPPDATA],
      [
        'Google/Chrome/Application/chrome.exe',
        'Chromium/Application/chrome.exe',
        'Microsoft/Edge/Application/msedge.exe',
      ],
    );
  return under(env.PATH?.split(delimiter) ?? [], ['chromium', 'google-chrome', 'chrome']);
};

const WHAT_TO_DO = 'Install Chrome, Chromium or Edge, or set CHROMIUM_PATH to the program of one.';

/** A browser's program, with the variables that it needs. */
export interface BrowserProgram {
  executablePath: string;
  env?: Record<string, string>;
}

/**
 * Finds a browser: the one in CHROMIUM_PATH, else an installed one, else the one that comes with npm, which runs only
 * on Linux for x64.
 */
export const findBrowser = async (): Promise<BrowserProgram> => {
  const named = env.CHROMIUM_PATH;
  if (named && !existsSync(named)) throw new Error(`There is no browser at ${named}. ${WHAT_TO_DO}`);
  const installed = named || usualPlaces().find(existsSync);
  if (installed) return { executablePath: installed };
  if (platform !== 'linux' || arch !== 'x64') throw new Error(`No browser was found. ${WHAT_TO_DO}`);
  return unpackBrowser();
};

/**
 * With this option Chromium doesn't draw in advance what is outside the screen. On a busy machine it could wait for
 * such a piece for ever, and the page would freeze.
 */
const NOTHING_AT_LEISURE = '--disable-best-effort-tasks';

/**
 * Chromium sets this variable itself while its threads read others. If it doesn't exist before, that can crash the
 * browser at its start.
 */
const SET_BEFORE = { FC_FONTATIONS: '1' };

/** Starts a headless Chromium. `args` are further arguments for its command line. */
export const launchBrowser = async (args: string[] = []): Promise<Browser> => {
  const { executablePath, env: needed } = await findBrowser();
  return chromium.launch({
    executablePath,
    args: [NOTHING_AT_LEISURE, ...args],
    env: { ...env, ...SET_BEFORE, ...needed },
  });
};

/** The argument for pages that live so briefly that V8 spends more on optimising their code than it saves. */
export const FOR_SHORT_VISITS = '--js-flags=--no-maglev,--no-opt';

/** The arguments for a browser with a microphone. */
export const WITH_MICROPHONE = ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'];
