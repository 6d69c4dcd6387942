import { execFileSync } from 'node:child_process';
import { type Browser, chromium } from 'playwright-core';

const installedBrowser = (): string | undefined => {
  for (const name of ['chromium', 'google-chrome', 'chrome']) {
    try {
      return execFileSync('which', [name], { encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] }).trim();
    } catch {
      // Not on the path: try the next name.
    }
  }
  return undefined;
};

/**
 * A headless Chromium: the one named in CHROMIUM_PATH, else one on the path, else the one that npm installed.
 * It takes more arguments for its command line, such as those that give it a microphone.
 */
export const launchBrowser = async (args: string[] = []): Promise<Browser> => {
  const named = process.env.CHROMIUM_PATH ?? installedBrowser();
  if (named) return chromium.launch({ executablePath: named, args });
  const { default: bundled } = await import('@sparticuz/chromium');
  return chromium.launch({ executablePath: await bundled.executablePath(), args });
};
