/*
 * Measures the app against an empty app built on the same stack, and prints the results. It
 * bundles both for each platform to compare sizes, then serves the two web builds and times their
 * first screens in a slowed browser. Last, it times the encryption and decryption of one long
 * text. The steps in `run` depend on their order: the settings and folders come before the
 * bundles, and the builds must exist before the servers open them.
 */
import { execSync } from 'node:child_process';
import { mkdirSync, statSync, writeFileSync } from 'node:fs';
import { type LocalServer, startLocalServer } from '@local-server/server';
import type { Browser } from 'playwright-core';
import { decryptAES, encryptAES } from '@/tools/ciphers';
import { launchBrowser } from '../e2e/support/browser';
import { openPhone } from '../e2e/support/phone';
import { exportCommand, quietly } from './bundle';
import { loadSettings } from './settings';

const ENTRIES = { app: 'src/app/index.ts', empty: 'tools/bench/emptyApp.tsx' };
/**
 * An odd count, so that the median is a start that was really measured: the eighth of 15 sorted
 * times.
 */
const STARTS = 15;
/** Phones are slower than the machines that measure. */
const SLOW_DOWN = 4;

type AppName = keyof typeof ENTRIES;

/**
 * Takes the place of an exported page for the empty app. `/web.js` is the file that
 * `bundle('empty', 'web')` writes into the same folder.
 */
const EMPTY_PAGE = `<!doctype html><meta charset="utf-8">
<style>html, body, #root { height: 100%; display: flex; flex: 1; margin: 0 }</style>
<div id="root"></div><script src="/web.js"></script>`;

const sizeOf = (file: string): number => Math.round(statSync(file).size / 1024);

/** Bundles an entry into one file and tells its size in KB. */
const bundle = (name: AppName, platform: 'android' | 'ios' | 'web'): number => {
  const file = `dist/bench/${name}/${platform}.js`;
  const options = `--platform ${platform} --entry-file ${ENTRIES[name]} --bundle-output ${file}`;
  // The output is hidden, but a failing command still throws and ends the run before a size is
  // read.
  execSync(`npx expo export:embed ${options} --dev false --minify true`, { stdio: 'ignore' });
  return sizeOf(file);
};

/**
 * Sorts the caller's array in place. With an even count it takes the upper of the two middle
 * values: index 25 of 50. An empty list gives 0.
 */
const median = (values: number[]): number => values.sort((a, b) => a - b)[values.length >> 1] ?? 0;

/** Runs in the page: marks the time at which the app has drawn its first screen. */
const WATCH_FIRST_SCREEN = `(function look() {
  const isDrawn = document.getElementById('root')?.firstElementChild;
  requestAnimationFrame(isDrawn ? () => performance.mark('first-screen') : look);
})()`;

/** Milliseconds from the opening of the page until the app has drawn something in it. */
const measureStart = async (browser: Browser, server: LocalServer): Promise<number> => {
  const phone = await openPhone(browser, server);
  const session = await phone.context().newCDPSession(phone);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOW_DOWN });
  // An init script runs only in documents loaded after it was added, hence the reload below. The
  // mark's time counts from the start of that reload, so opening the phone isn't measured.
  await phone.addInitScript({ content: WATCH_FIRST_SCREEN });
  await phone.reload();
  // Polls until the mark exists, as its time is undefined before that.
  const mark = await phone.waitForFunction(() => performance.getEntriesByName('first-screen')[0]?.startTime);
  const time = Number(await mark.jsonValue());
  await phone.context().close();
  return time;
};

/** Starts the browser builds of several folders in turn, so that whatever else the machine does meets them alike. */
const timesToFirstScreen = async (folders: string[]): Promise<number[]> => {
  const servers = await Promise.all(folders.map((app) => startLocalServer({ port: 0, app })));
  const browser = await launchBrowser();
  const times: number[][] = folders.map(() => []);
  // Each round measures every folder once, instead of finishing one folder before the next.
  for (let start = 0; start < STARTS; start += 1)
    for (const [index, server] of servers.entries()) times[index]?.push(await measureStart(browser, server));
  await browser.close();
  await Promise.all(servers.map((server) => server.stop()));
  return times.map((list) => Math.round(median(list)));
};

/** Milliseconds to encrypt and to decrypt a frame of 100 KB. */
const cipherCost = (): number[] => {
  // Ten characters, 14 bytes in UTF-8, repeated 6400 times: 89,600 bytes before encryption.
  const text = 'Tevrin 補習 '.repeat(6400);
  const frame = encryptAES(text, 'passphrase');
  const measure = (work: () => string): number => {
    const times = Array.from({ length: 50 }, () => {
      const start = performance.now();
      work();
      return performance.now() - start;
    });
    return Number(median(times).toFixed(1));
  };
  return [measure(() => encryptAES(text, 'passphrase')), measure(() => decryptAES(frame, 'passphrase'))];
};

const run = async (): Promise<void> => {
  loadSettings();
  // The commands started below inherit this process's environment, so these values must be set
  // before the first bundle.
  Object.assign(process.env, quietly);
  for (const name of Object.keys(ENTRIES)) mkdirSync(`dist/bench/${name}`, { recursive: true });
  const sizes = (name: AppName) => ({
    'web, KB': bundle(name, 'web'),
    'Android, KB': bundle(name, 'android'),
    'iOS, KB': bundle(name, 'ios'),
  });
  const bundles = { app: sizes('app'), empty: sizes('empty') };
  execSync(exportCommand('web'), { stdio: 'ignore' });
  writeFileSync('dist/bench/empty/index.html', EMPTY_PAGE);
  // The times come back in the order of the folders, so the app must stay first here.
  const [app = 0, empty = 0] = await timesToFirstScreen(['dist/web', 'dist/bench/empty']);

  console.table({
    app: { 'first screen, ms': app, ...bundles.app },
    empty: { 'first screen, ms': empty, ...bundles.empty },
  });
  console.log(
    `The first screen takes ${(app / empty).toFixed(2)} times that of an empty app of the same stack`,
  );
  const [encrypting, decrypting] = cipherCost();
  console.log(`A frame of 100 KB takes ${encrypting} ms to encrypt and ${decrypting} ms to decrypt`);
};

run();
