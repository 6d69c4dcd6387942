import { readFileSync } from 'node:fs';
import { request } from 'node:http';
import type { Profiler } from 'node:inspector';
import { Session } from 'node:inspector/promises';
import { text } from 'node:stream/consumers';
import { setTimeout } from 'node:timers/promises';
import { createContext, Script } from 'node:vm';
import { createDevice } from '../../e2e/native/device';

// Starts the Android program once, in its own process, and prints a profile.

/** The profile of a start. Modules and functions are named by their line in the program, from 0. */
export interface StartProfile {
  /** The milliseconds in each function, without those in the functions that it calls. */
  running: [line: number, time: number][];
  /**
   * The milliseconds for loading each module, with all functions called meanwhile, but without the loading of other
   * modules.
   */
  loading: [line: number, time: number][];
  /** The modules that ran. */
  modules: number[];
}

const ROLE_CHOICE = '我是導師';
const SAMPLE_MICROSECONDS = 250;
const GIVE_UP = 60_000;

/**
 * The names that the program uses most. Reading globals of the simulated phone is slow, unlike on a real one, so these
 * are read only once.
 */
const BUILT_INS = 'Object, Array, String, Number, Symbol, Map, Set, WeakMap, Math, JSON, Reflect, Uint8Array';

/** Replaces Node's own `fetch`, which needs WebAssembly. That doesn't work without the JIT compiler. */
const plainFetch = (address: string, { method, body }: { method?: string; body?: string } = {}) =>
  new Promise((resolve, reject) => {
    const asking = request(address, { method }, async (reply) => {
      const content = await text(reply);
      resolve({
        ok: reply.statusCode === 200,
        status: reply.statusCode,
        text: async () => content,
        json: async () => JSON.parse(content),
      });
    });
    asking.on('error', reject).end(body);
  });

/** Makes each module report that it runs, without changing any line number. */
const withNotes = (program: string): string => {
  const lines = program
    .split('\n')
    .map((code, line) =>
      code.startsWith('__d(') ? code.replace(') {', `) {ranModules.push(${line});`) : code,
    );
  return `{const {ranModules, ${BUILT_INS}} = this;${lines.join('\n')}\n}`;
};

const readProfile = (profile: Profiler.Profile, filename: string, modules: number[]): StartProfile => {
  const sample = (profile.endTime - profile.startTime) / 1000 / (profile.samples?.length ?? 0);
  const moduleLines = new Set(modules);
  const read: StartProfile = { running: [], loading: [], modules };
  /** The module that was being loaded at each node of the profile. Callers come before the functions that they call. */
  const loadedAt = new Map<number, number | undefined>();
  for (const { id, callFrame, hitCount = 0, children = [] } of profile.nodes) {
    const line = callFrame.url.endsWith(filename) ? callFrame.lineNumber : undefined;
    const loaded = line !== undefined && moduleLines.has(line) ? line : loadedAt.get(id);
    for (const child of children) loadedAt.set(child, loaded);
    if (line === undefined || hitCount === 0) continue;
    read.running.push([line, hitCount * sample]);
    if (loaded !== undefined) read.loading.push([loaded, hitCount * sample]);
  }
  return read;
};

const run = async ([filename = '', settings = '']: string[]): Promise<void> => {
  Object.assign(globalThis, { fetch: plainFetch });
  const script = new Script(withNotes(readFileSync(filename, 'utf8')), { filename });
  const device = createDevice('android', JSON.parse(settings));
  const modules: number[] = [];
  const context = createContext(Object.assign(device.globals, { ranModules: modules }));

  const session = new Session();
  session.connect();
  await session.post('Profiler.enable');
  await session.post('Profiler.setSamplingInterval', { interval: SAMPLE_MICROSECONDS });
  await session.post('Profiler.start');
  const deadline = Date.now() + GIVE_UP;
  script.runInContext(context);
  device.start();
  while (!device.texts.includes(ROLE_CHOICE) && device.errors.length === 0 && Date.now() < deadline)
    await setTimeout(1);
  const { profile } = await session.post('Profiler.stop');
  device.stop();
  if (!device.texts.includes(ROLE_CHOICE)) throw new Error(`No role choice was drawn: ${device.errors}`);

  console.log(JSON.stringify(readProfile(profile, filename, modules)));
};

run(process.argv.slice(2));
