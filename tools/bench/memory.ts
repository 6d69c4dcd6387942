/*
 * Looks for what stays behind when a chat room is opened and closed again and again. One page
 * makes 5 visits and then 45 more, and after each batch `stockOf` counts its timers, registered
 * functions, DOM listeners and memory. The later stock is set against the earlier one, so whatever
 * the first visits set up once is in both. Only the timers are compared with their number before
 * any visit.
 */
import { settle } from '../../e2e/everyPage/visit';
import type { Figure } from './figures';
import { NEWEST, roomWith } from './room';
import { openSide, type Side } from './stopwatch';

const MESSAGES = 200;
const MEGABYTE = 2 ** 20;

/** Keeps the timers that have neither ended nor been cleared in `liveTimers`. */
const WATCH_TIMERS = `{
  const live = (globalThis.liveTimers = new Set());
  const { setTimeout: once, setInterval: again, clearTimeout: clear } = globalThis;
  const kept = (id) => (live.add(id), id);
  globalThis.setTimeout = (work, ...rest) => {
    const id = kept(once((...words) => (live.delete(id), work(...words)), ...rest));
    return id;
  };
  globalThis.setInterval = (...words) => kept(again(...words));
  globalThis.clearTimeout = globalThis.clearInterval = (id) => (live.delete(id), clear(id));
}`;

/** The fewest timers within two seconds: one that is about to end isn't left behind. */
const timersOf = async ({ phone }: Side): Promise<number> => {
  const counts: number[] = [];
  // Twenty samples, 100 ms apart. Counts such as 7, 6 and 7 give 6, so a timer that happens to be
  // running in some samples doesn't raise the result.
  while (counts.length < 20) {
    await phone.waitForTimeout(100);
    counts.push(await phone.evaluate<number>('liveTimers.size'));
  }
  return Math.min(...counts);
};

/**
 * Called with the array of found objects as `this`. `values()` throws on an object that only
 * inherits from Set or Map, such as the prototype of a subclass, and that object then counts as
 * holding nothing. Of a map only the values are looked at, not the keys.
 */
const COUNT_FUNCTIONS = `function () {
  return this.flatMap((held) => { try { return [...held.values()]; } catch { return []; } })
    .filter((value) => typeof value === 'function').length;
}`;

/** Every registry of the app, its stores and its libraries keeps its listeners in a set, a map or an array. */
const registeredIn = async ({ devTools }: Side): Promise<number> => {
  const objectGroup = 'registries';
  let count = 0;
  for (const kind of ['Set', 'Map', 'Array']) {
    const prototype = await devTools.send('Runtime.evaluate', {
      expression: `${kind}.prototype`,
      objectGroup,
    });
    const prototypeObjectId = prototype.result.objectId ?? '';
    const { objects } = await devTools.send('Runtime.queryObjects', { prototypeObjectId, objectGroup });
    const { result } = await devTools.send('Runtime.callFunctionOn', {
      objectId: objects.objectId,
      functionDeclaration: COUNT_FUNCTIONS,
    });
    count += result.value;
    // The handles of this group keep every found object alive. They must go before `stockOf`
    // collects garbage, or the search itself would add to the memory.
    await devTools.send('Runtime.releaseObjectGroup', { objectGroup });
  }
  return count;
};

const stockOf = async (side: Side) => {
  const { devTools } = side;
  const timers = await timersOf(side);
  const registered = await registeredIn(side);
  // Without this, the heap would include objects that nothing uses any more, and the figure would
  // depend on when the engine last cleaned up.
  await devTools.send('HeapProfiler.collectGarbage');
  const heap = await devTools.send('Runtime.getHeapUsage');
  const { jsEventListeners } = await devTools.send('Memory.getDOMCounters');
  const megabytes = (heap.usedSize + heap.embedderHeapUsedSize + heap.backingStorageSize) / MEGABYTE;
  return { megabytes, registered, jsEventListeners, timers };
};

/** What the page holds once its garbage is collected: the heaps of its scripts and its elements, and its buffers. */
export const measureMemory = async (): Promise<Figure[]> => {
  const side = await openSide('student', { script: WATCH_TIMERS });
  const room = roomWith(side, MESSAGES);
  const stockAfter = async (visits: number) => {
    for (let visit = 0; visit < visits; visit += 1) {
      await room.open();
      // The room counts as visited only once its newest message is in the page. Closing it earlier
      // could skip the work that is to be measured.
      await side.phone.waitForFunction((text) => document.body.textContent.includes(text), NEWEST);
      await settle(side.phone);
      await room.close();
    }
    return stockOf(side);
  };
  const timersAtFirst = await timersOf(side);
  const early = await stockAfter(5);
  // These visits go on in the same page, so this stock is the one after 50 visits in all.
  const late = await stockAfter(45);
  await side.close();

  const of = (name: string, kind: keyof typeof late) => ({
    name: `50 visits / 5: ${name}`,
    measured: late[kind],
    against: early[kind],
  });
  // Memory may grow by a tenth: 40 MB after 5 visits allows 44 MB after 50. The counts may not
  // grow by even one.
  return [
    { ...of('memory', 'megabytes'), unit: 'MB', limit: 1.1 },
    { ...of('functions in registries', 'registered'), limit: 'none' },
    { ...of('listeners of the DOM', 'jsEventListeners'), limit: 'none' },
    { name: '50 visits / none: timers', measured: late.timers, against: timersAtFirst, limit: 'none' },
  ];
};
