/*
 * Takes the measurements named on the command line, prints their figures as a table and reports
 * through the exit code whether all limits are met. All builds that are needed are finished before
 * the first measurement begins. The measurements then run one after another, so that they don't
 * compete for the processor.
 */
import { execSync } from 'node:child_process';
import { measureChatroom } from './bench/chatroom';
import { type Figure, isMet, printTable } from './bench/figures';
import { measureCaseList, measureTutorSearch } from './bench/lists';
import { measureMemory } from './bench/memory';
import { bundleAndroid, measureStart } from './bench/start';
import { exportCommand, quietly } from './bundle';
import { loadSettings } from './settings';

const bundleWeb = async () => execSync(exportCommand('web'), { stdio: 'ignore' });

/**
 * Measurements run in this order, whatever the order of the names given.
 */
const MEASURES = [
  { name: 'start', build: bundleAndroid, measure: measureStart },
  { name: 'chatroom', build: bundleWeb, measure: measureChatroom },
  { name: 'cases', build: bundleWeb, measure: measureCaseList },
  { name: 'tutors', build: bundleWeb, measure: measureTutorSearch },
  { name: 'memory', build: bundleWeb, measure: measureMemory },
];

/**
 * `npm run bench` takes all measurements, `npm run bench chatroom memory` only these two. It fails if a limit is
 * exceeded.
 */
const run = async (names: string[]): Promise<void> => {
  const known = MEASURES.map(({ name }) => name);
  // Checked before the builds, so that a misspelt name fails at once.
  if (names.some((name) => !known.includes(name))) throw new Error(`The measures are ${known.join(', ')}`);
  const chosen = MEASURES.filter(({ name }) => names.length === 0 || names.includes(name));
  loadSettings();
  // Must precede the builds, since the commands they start inherit `process.env`.
  Object.assign(process.env, quietly);
  console.log('Building, then measuring');
  // The set keeps each build function once: "chatroom memory" exports the web app a single time.
  for (const build of new Set(chosen.map(({ build }) => build))) await build();
  const figures: Figure[] = [];
  for (const { name, measure } of chosen) {
    const began = Date.now();
    figures.push(...(await measure()));
    console.log(`Measured ${name} in ${Math.round((Date.now() - began) / 1000)} s`);
  }
  printTable(figures);
  // Sets only the code instead of exiting, so that the table is still written out in full.
  if (!figures.every(isMet)) process.exitCode = 1;
};

run(process.argv.slice(2));
