/*
 * Walks through the app like a restless user and records what goes wrong. Each walk starts its own
 * server and phone, then repeats a cycle: wait for calm, look at the page, act, and note the step
 * in a trail. Faults from the console, the requests, the page and the walk itself all gather in
 * the list `server.world.faults`, and the first one ends the walk. The `Tapper` outlives the
 * walks, so its counts steer later ones towards controls and pages that were seen less.
 */
import { type LocalServer, startLocalServer } from '@local-server/server';
import type { Browser, Page } from 'playwright-core';
import * as zh_hk from '@/i18n/zh_hk';
import type { UserType } from '@/session/types';
import { openingsFor } from '../../e2e/shots/openings';
import { openPhone } from '../../e2e/support/phone';
import type { Dice } from './dice';
import { createFinger, hurry } from './finger';
import { letOthersAct } from './otherSide';

/** One kind of user, and what all their walks have done so far. */
export interface Tapper {
  name: string;
  role: UserType;
  /** A guest has none. */
  ID?: number;
  dice: Dice;
  /**
   * Counts over all walks, and `until` is compared with this total: a walk that begins at 250 with
   * an `until` of 500 makes up to 250 more.
   */
  taps: number;
  /** How often each control was touched, by page and name. */
  touched: Map<string, number>;
  reached: Set<string>;
  /**
   * The faults already told, so that a later walk which meets the same one doesn't print it again.
   */
  faults: Set<string>;
}

const PATIENCE = 15_000;
/** After so many touches of known controls, or five times as many of new ones, the walk goes on from another page. */
const BOREDOM = 12;

/**
 * Finds values and placeholders that leaked into the visible text, such as "NaN" or "{{", and
 * translation keys shown in place of their text: a name that zh_hk exports, then a dot and a word
 * character.
 */
const ODD_TEXT = `undefined|\\bnull\\b|NaN|Infinity|Invalid Date|\\[object |[%{]\\{|\\b(${Object.keys(zh_hk).join('|')})\\.\\w`;

const ORDINARY = [
  '陳大文',
  '我有三年補習經驗，熟悉文憑試課程，會按學生程度準備筆記。'.repeat(3),
  '2',
  '200',
  '61234567',
];
const KNOWN = ['tevrin123', 'new@tevrin.example', 'FIRST85', '4242424242424242', '3001', '2001', '數學'];
const ODD = ['', ' ', '\n\n', '👩‍👩‍👧🎓', '長'.repeat(3000), 'w'.repeat(300), '<b>"\'\\%s$&(['];
const ODD_NUMBERS = ['0', '-1', '.', '0.001', '1e9', '007', '１２', '9'.repeat(30)];

const startPhone = async (browser: Browser, server: LocalServer, { role, ID }: Tapper, os: string) => {
  // `__name` is the compiler's own helper, which it writes into the functions.
  const script = `globalThis.__name = (named) => named; (${hurry})(); globalThis.finger = (${createFinger})();`;
  const phone = await openPhone(browser, server, { path: `?os=${os}`, script });
  // The same array that the loop in `walk` checks, so a fault pushed by a listener below stops the
  // walk before its next step.
  const { faults } = server.world;
  phone.on('console', (message) => {
    // The browser logs this for every request that fails, which isn't a fault by itself.
    const isError = message.type() === 'error' && !message.text().startsWith('Failed to load resource');
    if (isError || message.text().startsWith('A listener failed') || message.text().includes('not be built'))
      faults.push(`The console says ${message.text()}`);
  });
  phone.on('request', (request) => {
    if (request.url().endsWith('/crash')) faults.push(`A crash was reported: ${request.postData()}`);
  });
  phone.on('filechooser', (chooser) => chooser.setFiles('assets/icon.png').catch(() => {}));
  await phone.waitForFunction(() => globalThis.tevrin?.currentRoute() === 'StartPage');
  if (ID) {
    const login = [role, `${role.toLowerCase()}@tevrin.example`, 'tevrin123'] as const;
    await phone.evaluate((words) => tevrin.logIn(...words), login);
  } else {
    await phone
      .getByRole('button', { name: role === 'TUTOR' ? '導師' : '學生' })
      .first()
      .dispatchEvent('click');
    // The walk takes StartPage for the sign that a user has logged out, so a guest must have left
    // it before the first look.
    await phone.waitForFunction(() => tevrin.currentRoute() !== 'StartPage');
  }
  const tabs =
    role === 'STUDENT' ? 'AfterLoginStudentMain' : ID ? 'AfterLoginTutorMain' : 'BeforeLoginTutorMain';
  await phone.evaluate((route) => tevrin.open(route), tabs);
  return phone;
};

/** Touches one of the controls that were touched least; nothing when none can be reached. */
const touchOne = async (phone: Page, { dice, touched }: Tapper, route: string, names: string[]) => {
  // Digits become "#", so that "Lesson 3" and "Lesson 12" count as one control and a long list
  // doesn't look like many new ones.
  const keys = names.map((name) => `${route} ${name.replace(/\d+/g, '#')}`);
  // Puts the places in the order in which they should be tried. The count weighs on the roll
  // without deciding alone: a control touched three times with a roll of 0.2 ranks 0.8, ahead of a
  // new one that rolled 0.9.
  const wanted = keys
    .map((key, place) => ({ place, rank: (1 + (touched.get(key) ?? 0)) * dice.roll() }))
    .sort((one, other) => one.rank - other.rank)
    .map(({ place }) => place);
  const text = dice.pick(dice.pick([ORDINARY, ORDINARY, KNOWN, ODD, ODD_NUMBERS]) ?? []) ?? '';
  const touch = { wanted, text, share: dice.roll(), isDouble: dice.chance(0.1) };
  const done = await phone.evaluate((how) => finger.touch(how), touch);
  if (!done) return undefined;
  const key = keys[done.place] ?? '';
  const times = touched.get(key) ?? 0;
  touched.set(key, times + 1);
  // `times` was read before the count went up, so 0 means that this was the first touch in any
  // walk.
  return { told: `${done.how} ${names[done.place]}`, isNew: times === 0 };
};

/** A new phone and a new server, and taps until there are enough, the user has logged out, or something is wrong. */
export const walk = async (browser: Browser, tapper: Tapper, os: string, until: number): Promise<void> => {
  const { dice, role, ID, reached } = tapper;
  const server = await startLocalServer({ port: 0 });
  const { faults } = server.world;
  const phone = await startPhone(browser, server, tapper, os);
  const trail: string[] = [];
  let dullSteps = 0;
  let lastTouch = Date.now();

  const openMissedPage = async () => {
    const all = openingsFor(role, Boolean(ID));
    const missed = all.filter(({ page }) => !reached.has(page));
    // Pages not yet reached are preferred but not the only choice, and once none is missing the
    // choice is among all.
    const opening = dice.pick(missed.length > 0 && dice.chance(0.8) ? missed : all);
    if (opening) await phone.evaluate(({ name, params }) => tevrin.open(name, params), opening);
    dullSteps = 0;
    return `open ${opening?.page}`;
  };

  const act = async (route: string, names: string[]) => {
    // An open dialog keeps the walk on its page even when it is bored, so that the dialog's own
    // controls get their turn.
    if (
      dullSteps > BOREDOM &&
      !(await phone.evaluate(() => document.querySelector('dialog, [aria-modal]') !== null))
    )
      return openMissedPage();
    if (os === 'android' && dice.chance(0.04)) return phone.evaluate(() => finger.back()).then(() => 'back');
    if (dice.chance(0.04))
      return phone.evaluate((share) => finger.scroll(share), dice.roll()).then(() => 'scroll');
    if (ID && dice.chance(0.02)) return letOthersAct(server, role, dice);
    const done = await touchOne(phone, tapper, route, names);
    if (!done) {
      // Measured from the last touch that succeeded. Scrolling, going back or opening another page
      // doesn't reset it, so a page that only allows those still runs out of patience.
      if (Date.now() - lastTouch > PATIENCE) faults.push('No control can be reached');
      return undefined;
    }
    lastTouch = Date.now();
    tapper.taps += 1;
    dullSteps += done.isNew ? 0.2 : 1;
    return done.told;
  };

  let page = '';
  try {
    while (tapper.taps < until && faults.length === 0) {
      // Some steps don't wait for spinners to end, to touch the app while it is still loading.
      const isHasty = dice.chance(0.15);
      if (!isHasty && !(await phone.evaluate((time) => finger.awaitCalm(time), PATIENCE)))
        faults.push('A spinner stays');
      const { route, names, odd } = await phone.evaluate((pattern) => finger.look(pattern), ODD_TEXT);
      page = route;
      // Noted before the checks below, so a page counts as reached even if a fault ends the walk
      // on it.
      reached.add(route);
      if (odd) faults.push(`The page says "${odd}"`);
      const isLoggedIn = [...server.world.connections].some(({ caller }) => caller);
      // StartPage means that the user has logged out. A guest who has logged in may go on until
      // the known controls bore them, then the walk ends, as they are no longer the kind of user
      // that the tapper stands for.
      const hasChangedSides = route === 'StartPage' || (!ID && isLoggedIn && dullSteps > BOREDOM);
      if (faults.length > 0 || hasChangedSides) break;
      const told = await act(route, names);
      if (told) trail.push(`${route}: ${told}`);
    }
  } catch (error) {
    // Turned into a fault, so that an error in a step is told with its trail, and the phone and
    // the server are still closed below.
    faults.push(`The walk broke off: ${error}`);
  }

  // The key by which repeated faults are recognised: the last page looked at and the first line of
  // the first fault, cut to 200 characters.
  const fault = faults[0] && `${page}: ${faults[0].split('\n')[0]?.slice(0, 200)}`;
  if (fault && !tapper.faults.has(fault)) {
    tapper.faults.add(fault);
    const path = `e2e/shots/tapped/${tapper.name}-${tapper.taps}.png`;
    // The page may be gone or stuck by now. A failed picture must not keep the fault from being
    // printed.
    await phone.screenshot({ path, style: 'html { opacity: 1 !important }', scale: 'css' }).catch(() => {});
    const lines = [...faults.map((text) => text.slice(0, 900)), ...trail.slice(-15), path];
    console.log(`\n✗ ${tapper.name}, ${os}, on ${page}\n  ${lines.join('\n  ')}`);
  }
  await phone.context().close();
  await server.stop();
};
