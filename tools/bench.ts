import { execFileSync } from 'node:child_process';
import { mkdirSync, statSync, writeFileSync } from 'node:fs';
import { startLocalServer } from '@local-server/server';
import { decryptAES, encryptAES } from '@/tools/ciphers';
import { launchBrowser } from '../e2e/support/browser';
import { openPhone } from '../e2e/support/phone';
import { loadSettings } from './settings';

const ENTRIES = { app: 'src/app/index.ts', empty: 'tools/bench/emptyApp.tsx' };
const PLATFORMS = ['web', 'android', 'ios'] as const;
const STARTS = 15;
/** Phones are slower than the machines that measure. */
const SLOW_DOWN = 4;

type AppName = keyof typeof ENTRIES;
type Platform = (typeof PLATFORMS)[number];

const folderOf = (name: AppName): string => `dist/bench/${name}`;

/** Bundles an entry and tells its size in KB. */
const bundle = (name: AppName, platform: Platform): number => {
  const file = `${folderOf(name)}/${platform}.js`;
  const words = [
    'export:embed',
    '--platform',
    platform,
    '--entry-file',
    ENTRIES[name],
    '--bundle-output',
    file,
  ];
  execFileSync(
    process.execPath,
    ['node_modules/expo/bin/cli', ...words, '--dev', 'false', '--minify', 'true'],
    {
      stdio: 'ignore',
      env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
    },
  );
  return Math.round(statSync(file).size / 1024);
};

const median = (values: number[]): number => values.sort((a, b) => a - b)[values.length >> 1] ?? 0;

/** Milliseconds from the opening of the page until something is drawn in it. */
const timeToFirstScreen = async (name: AppName): Promise<number> => {
  writeFileSync(
    `${folderOf(name)}/index.html`,
    '<!doctype html><meta charset="utf-8"><style>html,body,#root{height:100%;display:flex;flex:1;margin:0}</style><div id="root"></div><script src="/web.js"></script>',
  );
  const server = await startLocalServer({ port: 0, app: folderOf(name) });
  const browser = await launchBrowser();
  const times: number[] = [];
  for (let start = 0; start < STARTS; start += 1) {
    const phone = await openPhone(browser, server);
    const session = await phone.context().newCDPSession(phone);
    await session.send('Emulation.setCPUThrottlingRate', { rate: SLOW_DOWN });
    await phone.reload({ waitUntil: 'commit' });
    const paint = await phone.waitForFunction(
      () => performance.getEntriesByName('first-contentful-paint')[0]?.startTime,
    );
    times.push((await paint.jsonValue()) ?? 0);
    await phone.context().close();
  }
  await browser.close();
  await server.stop();
  return Math.round(median(times));
};

/** Milliseconds to encrypt and to decrypt a frame of 100 KB. */
const cipherCost = (): number[] => {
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
  const names = Object.keys(ENTRIES) as AppName[];
  const columns: Partial<Record<AppName, Record<string, number>>> = {};
  for (const name of names) {
    mkdirSync(folderOf(name), { recursive: true });
    const sizes = PLATFORMS.map((platform) => [`${platform} bundle, KB`, bundle(name, platform)]);
    columns[name] = { 'first screen, ms': await timeToFirstScreen(name), ...Object.fromEntries(sizes) };
  }
  console.table(columns);
  const [encrypting, decrypting] = cipherCost();
  console.log(`A frame of 100 KB: ${encrypting} ms to encrypt, ${decrypting} ms to decrypt`);
  const ratio = (columns.app?.['first screen, ms'] ?? 0) / (columns.empty?.['first screen, ms'] ?? 1);
  console.log(`The first screen takes ${ratio.toFixed(2)} times that of an empty app`);
};

run();
