import { type LocalServer, startLocalServer } from '@local-server/server';
import type { Browser, Page } from 'playwright-core';
import * as zh_hk from '@/i18n/zh_hk';
import { openingsFor, visitors } from '../../e2e/everyPage/openings';
import type { Visitor } from '../../e2e/everyPage/pages';
import { prepareSamples } from '../../e2e/everyPage/samples';
import { enter, openPage } from '../../e2e/everyPage/visit';
import { openPhone } from '../../e2e/support/phone';
import type { Dice } from './dice';
import { createFinger, hurry } from './finger';
import { spoilNextReply, watchForDoubles } from './line';
import { letOthersAct } from './otherSide';
import { somethingToType } from './typing';

/** A kind of user, with what all their walks have done so far. */
export interface Tapper {
  visitor: Visitor;
  dice: Dice;
  taps: number;
  /** How often each control was tapped, by page and name. */
  touched: Map<string, number>;
  /** The routes that were in front. */
  reached: Set<string>;
  /** Routes in the table of pages that never were. */
  missed: string[];
  /** Routes that this kind of user has reached, though the table of pages has no row for that. */
  unlisted: Set<string>;
  faults: Set<string>;
}

const PATIENCE = 20_000;
/** After so many taps on known controls, or five times as many on new ones, the walk goes on from another page. */
const BOREDOM = 10;
const TRAPPED = 100;
const WAY_OUT = / (backdrop|返回|關閉|取消|確認|確定|完成)$/;

const ODD_TEXT = `undefined|\\bnull\\b|NaN|Infinity|Invalid Date|\\[object |[%{]\\{|\\b(${Object.keys(zh_hk).join('|')})\\.\\w`;
const GRAVE_WARNING = /^A (listener failed|request could not be built|frame could not be read)/;

const startPhone = async (browser: Browser, server: LocalServer, os: string): Promise<Page> => {
  // `__name` is a helper function that the compiler adds calls of. It is missing on the page.
  const script = `globalThis.__name = (named) => named; (${hurry})(); globalThis.finger = (${createFinger})();`;
  const phone = await openPhone(browser, server, { path: `?os=${os}&liveCourses`, script });
  const { faults } = server.world;
  phone.on('console', (message) => {
    const text = message.text();
    const isError = message.type() === 'error' && !text.startsWith('Failed to load resource');
    if (isError || GRAVE_WARNING.test(text)) faults.push(`The console says ${text}`);
  });
  phone.on('request', (request) => {
    if (request.url().endsWith('/crash')) faults.push(`A crash was reported: ${request.postData()}`);
  });
  phone.on('filechooser', (chooser) => chooser.setFiles('assets/icon.png').catch(() => {}));
  return phone;
};

/** Taps a way out, or one of the controls that were tapped least. Undefined if none can be reached. */
const touchOne = async (
  phone: Page,
  { dice, touched }: Tapper,
  route: string,
  names: string[],
  wantsOut: boolean,
) => {
  const keys = names.map((name) => `${route} ${name.replace(/\d+/g, '#')}`);
  const wearOf = (key: string) => (wantsOut && WAY_OUT.test(key) ? 0.01 : 1 + (touched.get(key) ?? 0));
  const wanted = keys
    .map((key, place) => ({ place, rank: wearOf(key) * dice.roll() }))
    .sort((one, other) => one.rank - other.rank)
    .map(({ place }) => place);
  const touch = { wanted, text: somethingToType(dice), share: dice.roll(), isDouble: dice.chance(0.1) };
  const done = await phone.evaluate((how) => finger.touch(how), touch);
  if (!done) return undefined;
  const key = keys[done.place] ?? '';
  const times = touched.get(key) ?? 0;
  touched.set(key, times + 1);
  return { told: `${done.how} ${names[done.place]}`, isNew: times === 0 };
};

/** Prints a fault when it first appears, with the steps that led to it and a picture. */
const tell = async (phone: Page, tapper: Tapper, place: string, faults: string[], trail: string[]) => {
  const fault = `${place}: ${faults[0]?.split('\n')[0]}`;
  if (tapper.faults.has(fault)) return;
  tapper.faults.add(fault);
  const path = `e2e/shots/tapped/${tapper.visitor}-${tapper.taps}.png`;
  await phone.screenshot({ path, style: 'html { opacity: 1 !important }', scale: 'css' }).catch(() => {});
  const lines = [...faults.map((text) => text.slice(0, 900)), ...trail.slice(-15), path];
  console.log(`\n✗ ${tapper.visitor} on ${place}\n  ${lines.join('\n  ')}`);
};

/**
 * Taps on a new phone with a new server, until there were enough taps or another kind of user is next. False if there
 * was a fault.
 */
export const walk = async (browser: Browser, tapper: Tapper, os: string, until: number): Promise<boolean> => {
  const { dice, visitor, reached } = tapper;
  const { role, isGuest } = visitors[visitor];
  const server = await startLocalServer({ port: 0 });
  const { faults, connections } = server.world;
  const openings = openingsFor(visitor, prepareSamples(server));
  const missed = () => openings.filter(({ route }) => !reached.has(route));
  const phone = await startPhone(browser, server, os);
  const trail: string[] = [];
  const doubledChange = watchForDoubles(server.world);
  let [page, boredom, lastTouch] = ['', 0, Date.now()];

  const isSameUser = () => [...connections].some(({ caller }) => caller) !== isGuest;

  const openAnotherPage = async () => {
    const opening = dice.pick(dice.chance(0.8) ? missed() : []) ?? dice.pick(openings);
    if (opening) await openPage(phone, opening);
    boredom = 0;
    return `open ${opening?.name}`;
  };

  const tap = async (names: string[]) => {
    const done = await touchOne(phone, tapper, page, names, boredom > 2 * BOREDOM && dice.chance(0.6));
    if (done) {
      lastTouch = Date.now();
      tapper.taps += 1;
      boredom += done.isNew ? 0.2 : 1;
    }
    if (Date.now() - lastTouch > PATIENCE) faults.push('No control can be reached');
    if (boredom > TRAPPED) faults.push('A layer stays, whatever is tapped');
    return done?.told;
  };

  const act = async (names: string[]) => {
    if (os === 'android' && dice.chance(0.04)) return phone.evaluate(() => finger.back());
    if (dice.chance(0.04)) return phone.evaluate((share) => finger.scroll(share), dice.roll());
    if (!isGuest && dice.chance(0.03)) return letOthersAct(server, role, dice);
    if (dice.chance(0.05)) return spoilNextReply(server.world, dice);
    return tap(names);
  };

  try {
    await enter(phone, server, visitor);
    while (tapper.taps < until && faults.length === 0) {
      const isHasty = dice.chance(0.15);
      if (!isHasty && !(await phone.evaluate((time) => finger.awaitCalm(time), PATIENCE)))
        faults.push('A spinner stays');
      const { route, names, odd, hasLayer } = await phone.evaluate((text) => finger.look(text), ODD_TEXT);
      page = route;
      reached.add(route);
      if (isSameUser() && !openings.some((opening) => opening.route === route)) tapper.unlisted.add(route);
      if (odd) faults.push(`The page says "${odd}"`);
      const doubled = doubledChange();
      if (doubled) faults.push(`One step sent twice: ${doubled}`);
      const isBored = boredom > BOREDOM && !hasLayer;
      const hasLeft = route === 'StartPage';
      if (faults.length > 0 || ((isBored || hasLeft) && !isSameUser())) break;
      if (hasLeft) {
        await enter(phone, server, visitor);
        continue;
      }
      const told = isBored ? await openAnotherPage() : await act(names);
      const step = `${route}: ${told}`;
      if (told && step !== trail.at(-1)) trail.push(step);
    }
  } catch (error) {
    faults.push(`The walk broke off: ${error}`);
  }

  if (faults.length > 0) await tell(phone, tapper, `${page} (${os})`, faults, trail);
  tapper.missed = missed().map(({ name }) => name);
  await phone.context().close();
  await server.stop();
  return faults.length === 0;
};
