import { settle } from '../../e2e/everyPage/visit';
import type { Figure } from './figures';
import { NEWEST, roomWith } from './room';
import { openSide, type Side } from './stopwatch';

/** So many messages that a closed chatroom which is still in memory is noticed. */
const MESSAGES = 2000;
const MEGABYTE = 2 ** 20;

/** Collects in `liveTimers` all timers and animation frames that haven't ended and weren't cleared. */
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
  const { requestAnimationFrame: nextFrame, cancelAnimationFrame: cancel } = globalThis;
  globalThis.requestAnimationFrame = (work) => {
    const id = nextFrame((time) => (live.delete(-id), work(time)));
    return -kept(-id);
  };
  globalThis.cancelAnimationFrame = (id) => (live.delete(-id), cancel(id));
}`;

/**
 * The lowest number of timers within six seconds, so that those which are about to end don't count. A page that was
 * opened right after a change waits up to four seconds to load once more.
 */
const timersOf = async ({ phone }: Side): Promise<number> => {
  const counts: number[] = [];
  while (counts.length < 60) {
    await phone.waitForTimeout(100);
    counts.push(await phone.evaluate<number>('liveTimers.size'));
  }
  return Math.min(...counts);
};

/**
 * Counts listeners: functions that were added to a set, a map or an array, alone or as the `listener` of an object, as
 * React Native does. Arrays that are created with functions in them, as by React's hooks, don't count. Run the garbage
 * collector before counting.
 */
const WATCH_LISTENERS = `{
  const [known, registries] = [new WeakSet(), new Set()];
  const isListener = (entry) => typeof entry === 'function' || typeof entry?.listener === 'function';
  for (const [{ prototype }, name] of [[Set, 'add'], [Map, 'set'], [Array, 'push']]) {
    const put = prototype[name];
    prototype[name] = function (...words) {
      if (isListener(words.at(-1)) && !known.has(this)) {
        known.add(this);
        registries.add(new WeakRef(this));
      }
      return put.apply(this, words);
    };
  }
  globalThis.countListeners = () => {
    for (const registry of registries) if (!registry.deref()) registries.delete(registry);
    const held = [...registries].flatMap((registry) => [...registry.deref().values()]);
    return held.filter((entry, place) => isListener(entry) && held.indexOf(entry) === place).length;
  };
}`;

const stockOf = async (side: Side) => {
  const { devTools } = side;
  const timers = await timersOf(side);
  await devTools.send('HeapProfiler.collectGarbage');
  const registered = await side.phone.evaluate<number>('countListeners()');
  await devTools.send('HeapProfiler.collectGarbage');
  const heap = await devTools.send('Runtime.getHeapUsage');
  const { jsEventListeners } = await devTools.send('Memory.getDOMCounters');
  const megabytes = (heap.usedSize + heap.embedderHeapUsedSize + heap.backingStorageSize) / MEGABYTE;
  return { megabytes, registered, jsEventListeners, timers };
};

/** Measures the memory of the page after garbage collection: scripts, elements and buffers. */
export const measureMemory = async (): Promise<Figure[]> => {
  const side = await openSide('student', { script: WATCH_TIMERS + WATCH_LISTENERS });
  const room = roomWith(side, MESSAGES);
  const stockAfter = async (visits: number) => {
    for (let visit = 0; visit < visits; visit += 1) {
      await room.open();
      await side.phone.waitForFunction((text) => document.body.textContent.includes(text), NEWEST);
      await settle(side.phone);
      await room.close();
    }
    return stockOf(side);
  };
  const timersAtFirst = await timersOf(side);
  const early = await stockAfter(5);
  const late = await stockAfter(45);
  await side.close();

  const of = (name: string, kind: keyof typeof late) => ({
    name: `50 visits / 5: ${name}`,
    measured: late[kind],
    against: early[kind],
  });
  return [
    { ...of('memory', 'megabytes'), unit: 'MB', limit: 1.1 },
    // A leak at every fifth visit would leave nine more. One more is chance.
    { ...of('listeners of the app', 'registered'), limit: { more: 8 } },
    { ...of('listeners of the DOM', 'jsEventListeners'), limit: { more: 0 } },
    { ...of('timers', 'timers'), limit: { more: 0 } },
    { name: '50 visits / none: timers', measured: late.timers, against: timersAtFirst, limit: { more: 0 } },
  ];
};
