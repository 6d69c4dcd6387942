import { readFileSync } from 'node:fs';
import { request } from 'node:http';
import type { Profiler } from 'node:inspector';
import { Session } from 'node:inspector/promises';
import { text } from 'node:stream/consumers';
import { setTimeout } from 'node:timers/promises';
import { createContext, Script } from 'node:vm';
import { createDevice } from '../../e2e/native/device';

// One start of the Android program, in a process of its own. It prints its profile.

/** Places are lines of the program, counted from 0. */
export interface StartProfile {
  /** Milliseconds in each function itself, without those that it called. */
  running: [line: number, time: number][];
  /** Milliseconds in the loading of each module: with all that it called, but for the loading of others. */
  loading: [line: number, time: number][];
  /** The modules that ran. */
  modules: number[];
}

const ROLE_CHOICE = '我是導師';
const SAMPLE_MICROSECONDS = 250;
const GIVE_UP = 60_000;

/** Looking a name up in the stand-in's globals is slow, as it is not on a phone: these are looked up once. */
const BUILT_INS = 'Object, Array, String, Number, Symbol, Map, Set, WeakMap, Math, JSON, Reflect, Uint8Array';

/** Node's own `fetch` needs WebAssembly, which goes with the JIT compiler. */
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

/** Every module notes that it runs. No line moves. */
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
  /** The module being loaded at each node. Callers stand before those that they call. */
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
