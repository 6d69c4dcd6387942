import { setTimeout } from 'node:timers/promises';
import { type LocalServer, startLocalServer } from '@local-server/server';
import type { CDPSession, Page } from 'playwright-core';
import type { Visitor } from '../../e2e/everyPage/pages';
import { enter } from '../../e2e/everyPage/visit';
import { launchBrowser } from '../../e2e/support/browser';
import { openPhone, type PhoneOptions } from '../../e2e/support/phone';
import { type Figure, typical } from './figures';

/** One side of a comparison: a phone with its own browser and server. */
export interface Side {
  phone: Page;
  server: LocalServer;
  devTools: CDPSession;
  close(): Promise<void>;
}

/** Sets a mark when a key is pressed or a message arrives, before the app notices it. */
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

/** How many milliseconds the page's main thread has worked so far. */
const workOf = async ({ devTools }: Side): Promise<number> => {
  const { metrics } = await devTools.send('Performance.getMetrics');
  return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN);
};

const REST = { lasts: 150, mostWork: 4, mostTries: 60 };

/** Waits until the page is idle, and returns how much it had worked by then. */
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
  /** The milliseconds from the cause until the frame with its effect has been drawn. */
  wait: number;
  /** How long the main thread has worked. Other programs on the machine hardly change this. */
  work: number;
}

interface Step {
  /** The mark from which `wait` is measured. */
  cause: 'key' | 'frame' | 'opening';
  act(): unknown;
  /** The element that appears. Without it, the effect is the text in a field. */
  effect?: { selector: string; text: string };
  /** If true, `work` is measured only until the effect is drawn, else until the page is idle. */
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
  /** Rounds that don't count, because code is slower the first times. */
  warmUps: number;
  rounds: number;
}

/** Measures both sides in turn, so that other programs on the machine disturb both alike. */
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
