import { parseArgs } from 'node:util';
import type { Browser } from 'playwright-core';
import { VISITORS, type Visitor } from '../e2e/everyPage/pages';
import { launchBrowser } from '../e2e/support/browser';
import { loadSettings } from './settings';
import { diceOf } from './tapAtRandom/dice';
import { type Tapper, walk } from './tapAtRandom/walk';

const TAPS_OF_A_WALK = 250;

const tapAs = async (browser: Browser, visitor: Visitor, taps: number, seed: number) => {
  const tapper: Tapper = {
    visitor,
    dice: diceOf(seed),
    taps: 0,
    touched: new Map(),
    reached: new Set(),
    missed: [],
    unlisted: new Set(),
    faults: new Set(),
  };
  const { reached, touched, faults } = tapper;
  const tapsOn = { android: 0, ios: 0 };
  while (tapper.taps < taps) {
    const before = tapper.taps;
    const os = tapsOn.ios < tapsOn.android ? 'ios' : 'android';
    const wentWell = await walk(browser, tapper, os, Math.min(taps, before + TAPS_OF_A_WALK));
    tapsOn[os] += tapper.taps - before;
    console.log(`${visitor}: ${tapper.taps} taps, ${reached.size} routes`);
    if (!wentWell && tapper.taps === before) break;
  }
  console.log(`\n${visitor}, seed ${seed}: ${faults.size} faults`);
  console.log(`${tapsOn.android} taps as Android and ${tapsOn.ios} as iPhone, on ${touched.size} controls`);
  console.log(`Reached ${reached.size}: ${[...reached].sort().join(' ')}`);
  console.log(`Missed ${tapper.missed.length}: ${tapper.missed.join(', ')}`);
  console.log(`Not in the table of pages for this visitor: ${[...tapper.unlisted].sort().join(' ')}`);
  if (faults.size > 0) process.exitCode = 1;
};

/**
 * Taps at random in the browser build, as an Android phone and as an iPhone in turn, and prints faults with the steps
 * that led to them: `npx tsx scripts/tapAtRandom.ts --taps 3000 --seed 1 student guestTutor`. The same seed makes the
 * same choices, but as the app isn't always equally fast, two runs can still differ.
 */
const tapAtRandom = async () => {
  const { values, positionals: names } = parseArgs({
    options: { taps: { type: 'string', default: '3000' }, seed: { type: 'string', default: '1' } },
    allowPositionals: true,
  });
  const chosen = VISITORS.filter((name) => names.length === 0 || names.includes(name));
  if (chosen.length < names.length) throw new Error(`Choose among ${VISITORS.join(', ')}`);
  loadSettings();
  const browser = await launchBrowser();
  await Promise.all(chosen.map((name) => tapAs(browser, name, Number(values.taps), Number(values.seed))));
  await browser.close();
};

tapAtRandom();
