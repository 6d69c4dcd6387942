import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';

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

/**
 * The browser named in CHROMIUM_PATH, else an installed one, else the one that npm brought, which runs on Linux for
 * x64 alone. That one is unpacked at its first use, and can't be started meanwhile.
 */
export const findBrowser = async (): Promise<string> => {
  const named = env.CHROMIUM_PATH;
  if (named && !existsSync(named)) throw new Error(`There is no browser at ${named}. ${WHAT_TO_DO}`);
  const installed = named || usualPlaces().find(existsSync);
  if (installed) return installed;
  if (platform !== 'linux' || arch !== 'x64') throw new Error(`No browser was found. ${WHAT_TO_DO}`);
  const { default: bundled } = await import('@sparticuz/chromium');
  return bundled.executablePath();
};

/**
 * Chromium draws ahead what lies outside the screen, at leisure. If the next frame needs such a piece while it is still
 * being drawn, as on a busy machine, nobody hears of its end, and the page stands still for good. Without work at
 * leisure nothing is drawn ahead.
 */
const NOTHING_AT_LEISURE = '--disable-best-effort-tasks';

/** Chromium writes this variable while its threads read others. If that adds it, the browser can crash at its start. */
const SET_BEFORE = { FC_FONTATIONS: '1' };

/** A headless Chromium. It takes more arguments for its command line, such as those that give it a microphone. */
export const launchBrowser = async (args: string[] = []): Promise<Browser> =>
  chromium.launch({
    executablePath: await findBrowser(),
    args: [NOTHING_AT_LEISURE, ...args],
    env: { ...env, ...SET_BEFORE },
  });

/** Arguments that give the browser a microphone. */
export const WITH_MICROPHONE = ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'];
