import { setTimeout } from 'node:timers/promises';
import { type LocalServer, startLocalServer } from '@local-server/server';
import type { CDPSession, Page } from 'playwright-core';
import type { Visitor } from '../../e2e/everyPage/pages';
import { enter } from '../../e2e/everyPage/visit';
import { launchBrowser } from '../../e2e/support/browser';
import { openPhone, type PhoneOptions } from '../../e2e/support/phone';
import { type Figure, typical } from './figures';

/** One side of a comparison: a phone with a browser and a server to itself. */
export interface Side {
  phone: Page;
  server: LocalServer;
  devTools: CDPSession;
  close(): Promise<void>;
}

/** Marks a key and a frame of the server before the app hears of them. */
const MARK_CAUSES = `
addEventListener('keydown', () => performance.mark('key'), true);
globalThis.WebSocket = class extends WebSocket {
  constructor(...words) {
    super(...words);
    this.addEventListener('message', () => performance.mark('frame'));
  }
};`;

export const openSide = async (visitor: Visitor, options?: PhoneOptions): Promise<Side> => {
  const server = await startLocalServer({ port: 0, app: 'dist/web' });
  const browser = await launchBrowser();
  const phone = await openPhone(browser, server, { script: MARK_CAUSES, ...options });
  await enter(phone, server, visitor);
  const devTools = await phone.context().newCDPSession(phone);
  await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
  const close = async () => {
    await browser.close();
    await server.stop();
    if (server.world.faults.length > 0) throw new Error(server.world.faults.join('\n'));
  };
  return { phone, server, devTools, close };
};

/** Milliseconds for which the page's main thread has worked so far. */
const workOf = async ({ devTools }: Side): Promise<number> => {
  const { metrics } = await devTools.send('Performance.getMetrics');
  return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN);
};

const REST = { lasts: 150, mostWork: 4, mostTries: 60 };

/** Waits until the page has nothing more to do, and tells how much it had worked by then. */
export const rest = async (side: Side, { isReplyHeld = false } = {}): Promise<number> => {
  const works = [await workOf(side)];
  while (works.length < REST.mostTries) {
    await setTimeout(REST.lasts);
    const [before = 0] = works;
    const work = await workOf(side);
    const isIdle = work - before < REST.mostWork;
    if (isIdle && (isReplyHeld || !(await side.phone.evaluate('tevrin.isAsking()')))) return work;
    works.unshift(work);
  }
  throw new Error(`The page never comes to rest: ${works.map(Math.round)}`);
};

export interface Timing {
  /** From the cause until the end of the frame that draws its effect. */
  wait: number;
  /** Of the main thread; other programs on the machine hardly change it. */
  work: number;
}

interface Step {
  /** The mark at which the wait begins. */
  cause: 'key' | 'frame' | 'opening';
  act(): unknown;
  /** The piece that appears. Without one, the effect is the input into a field. */
  effect?: { selector: string; text: string };
  /** The work counts until the page rests, unless it ends with the wait. */
  endsWhenDrawn?: boolean;
}

export const timed = async (side: Side, { cause, act, effect, endsWhenDrawn }: Step): Promise<Timing> => {
  const watch = await side.phone.evaluateHandle(
    ([mark, piece]) => {
      performance.clearMarks();
      const appeared = new Promise((resolve, reject) => {
        window.setTimeout(reject, 60_000, new Error(`Nothing was drawn after the ${mark}`));
        if (!piece) return addEventListener('input', resolve, { once: true });
        const known = new Set(document.querySelectorAll(piece.selector));
        const observer = new MutationObserver(() => {
          const pieces = [...document.querySelectorAll(piece.selector)];
          if (pieces.some((one) => !known.has(one) && one.textContent.includes(piece.text)))
            resolve(observer.disconnect());
        });
        observer.observe(document.body, { childList: true, subtree: true });
      });
      const wait = appeared
        .then(() => new Promise(requestAnimationFrame))
        .then(() => new Promise((resolve) => window.setTimeout(resolve)))
        .then(() => performance.now() - (performance.getEntriesByName(mark)[0]?.startTime ?? Number.NaN));
      return { wait };
    },
    [cause, effect] as const,
  );
  const before = await workOf(side);
  await act();
  const wait = await watch.evaluate((watched) => watched.wait);
  const work = (await (endsWhenDrawn ? workOf(side) : rest(side))) - before;
  await watch.dispose();
  return { wait, work };
};

interface Comparison {
  name: string;
  limit: number;
  /** Rounds that don't count, since the code runs for its first times. */
  warmUps: number;
  rounds: number;
}

/** Takes the two sides in turn, so that whatever else the machine does meets them alike. */
export const compare = async (
  { name, limit, warmUps, rounds }: Comparison,
  large: () => Promise<Timing>,
  small: () => Promise<Timing>,
): Promise<Figure[]> => {
  const pairs: Record<'large' | 'small', Timing>[] = [];
  while (pairs.length < warmUps + rounds) pairs.push({ large: await large(), small: await small() });
  const counted = pairs.slice(warmUps);
  return (['wait', 'work'] as const).map((kind) => ({
    name: `${name}, ${kind}`,
    unit: 'ms',
    measured: typical(counted.map((pair) => pair.large[kind])),
    against: typical(counted.map((pair) => pair.small[kind])),
    limit,
  }));
};
