import { parseArgs } from 'node:util';
import type { Browser } from 'playwright-core';
import { openingsFor } from '../e2e/shots/openings';
import { launchBrowser } from '../e2e/support/browser';
import { loadSettings } from './settings';
import { diceOf } from './tapAtRandom/dice';
import { type Tapper, walk } from './tapAtRandom/walk';

const USERS: Pick<Tapper, 'name' | 'role' | 'ID'>[] = [
  { name: 'student', role: 'STUDENT', ID: 1001 },
  { name: 'tutor', role: 'TUTOR', ID: 2001 },
  { name: 'guestStudent', role: 'STUDENT' },
  { name: 'guestTutor', role: 'TUTOR' },
];

const TAPS_OF_A_WALK = 250;

const tapAs = async (browser: Browser, user: (typeof USERS)[number], taps: number, seed: number) => {
  const tapper: Tapper = {
    ...user,
    dice: diceOf(seed),
    taps: 0,
    touched: new Map(),
    reached: new Set(),
    faults: new Set(),
  };
  for (let walks = 0; tapper.taps < taps; walks += 1) {
    const before = tapper.taps;
    await walk(browser, tapper, walks % 2 ? 'ios' : 'android', Math.min(taps, before + TAPS_OF_A_WALK));
    console.log(`${user.name}: ${tapper.taps} taps, ${tapper.reached.size} routes`);
    if (tapper.taps === before) break;
  }
  const { name, role, ID, reached, touched, faults } = tapper;
  const missed = openingsFor(role, Boolean(ID)).flatMap(({ page }) => (reached.has(page) ? [] : page));
  console.log(
    `\n${name}, seed ${seed}: ${tapper.taps} taps on ${touched.size} controls, ${faults.size} faults`,
  );
  console.log(`Reached ${reached.size}: ${[...reached].sort().join(' ')}`);
  console.log(`Missed ${missed.length}: ${missed.join(' ')}`);
  if (faults.size > 0) process.exitCode = 1;
};

/**
 * Taps at random through the browser build, as Android and as iPhone in turn, and tells what went wrong with the steps
 * that led there: `npx tsx tools/tapAtRandom.ts --taps 3000 --seed 1 student guestTutor`. The seed fixes the choices,
 * but not how fast the app is, so two runs can part ways.
 */
const tapAtRandom = async () => {
  const { values, positionals: names } = parseArgs({
    options: { taps: { type: 'string', default: '3000' }, seed: { type: 'string', default: '1' } },
    allowPositionals: true,
  });
  const users = USERS.filter(({ name }) => names.length === 0 || names.includes(name));
  if (users.length < names.length)
    throw new Error(`The users are ${USERS.map(({ name }) => name).join(', ')}`);
  loadSettings();
  const browser = await launchBrowser();
  await Promise.all(users.map((user) => tapAs(browser, user, Number(values.taps), Number(values.seed))));
  await browser.close();
};

tapAtRandom();
