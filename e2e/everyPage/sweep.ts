import { account } from '@local-server/seeds/accounts';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { t } from '@/i18n/Translations';
import { StorageKeys } from '@/session/storageKeys';
import type { startJourneys } from '../support/journey';
import { takeToasts, untilNoToast } from '../support/toasts';
import { leave } from './leaving';
import { loadsDuring, refuse } from './loads';
import { type Opening, openingsFor, visitors } from './openings';
import type { Visitor } from './pages';
import {
  falseEmptinessIn,
  keepsSpinning,
  nestedControlsOn,
  nonsenseIn,
  type Refusal,
  tellsFailure,
  textsOn,
} from './reading';
import { prepareSamples } from './samples';
import { enter, IPHONE_WITH_ALL_TABS, openAbove, settle, standBefore } from './visit';

type Journey = ReturnType<typeof startJourneys>;

/** For tests that open about a hundred pages. */
export const SWEEPING = { timeout: 900_000 };

/** `PAGES=Chatroom` opens only the pages whose names match. */
const isWanted = ({ name }: Opening) => new RegExp(process.env.PAGES ?? '').test(name);

/**
 * Lines in the console that are expected: about a request refused by `refuse`, a user without a photo, and a map
 * without internet.
 */
const IN_ORDER = /status of 500|status of 404.*UserIconGet|net::ERR_\w+ https:/;

const PAGE_TIME_LIMIT = 120_000;

/** Fails with the name of the page if it takes too long. A script that hangs in the phone would never end by itself. */
const inTime = <Result>({ name }: Opening, work: Promise<Result>): Promise<Result> =>
  new Promise((resolve, reject) => {
    const limit = setTimeout(() => reject(new Error(`The phone is stuck at ${name}`)), PAGE_TIME_LIMIT);
    work.then(resolve, reject).finally(() => clearTimeout(limit));
  });

/** An iPhone that opens one page after another and collects faults. If it hangs, another one replaces it. */
const inspectorOf = (journey: Journey, visitor: Visitor, ID?: number) => {
  const { server } = journey;
  const faults: string[] = [];
  let held: Page | undefined;

  const storage = { [StorageKeys.favouriteTutors]: ID ? undefined : [2001, 2005] };
  const newPhone = async () => {
    const phone = await journey.open({ path: IPHONE_WITH_ALL_TABS, storage });
    phone.on('console', (line) => {
      const text = `${line.text()} ${line.location().url}`;
      if (line.type() === 'error' && !IN_ORDER.test(text)) server.world.faults.push(`logs ${text}`);
    });
    await enter(phone, server, visitor, ID);
    return phone;
  };

  const dropPhone = async () => {
    await held?.context().close();
    held = undefined;
  };

  const keepPicture = (phone: Page, place: string) =>
    phone.screenshot({ path: `e2e/shots/failed/everyPage/${visitor} ${place.replaceAll('/', ' ')}.png` });

  /** Opens a page, reads it and leaves it. */
  const visit = async (opening: Opening, refusal?: Refusal) => {
    held ??= await newPhone();
    const phone = held;
    const found: string[] = [];
    await standBefore(phone, opening);
    await untilNoToast(phone);
    const allow = refusal && (await refuse(phone, server, refusal.load));
    const loads = await loadsDuring(phone, server, async () => {
      await openAbove(phone, opening);
      if (await keepsSpinning(phone)) found.push('keeps a spinner');
      await settle(phone);
    });
    const texts = await textsOn(phone);
    texts.push(...(await takeToasts(phone)).filter((toast) => !texts.includes(toast)));
    const isInFront = (await phone.evaluate(() => tevrin.currentRoute())) === opening.route;
    found.push(...nonsenseIn(texts).map((text) => `shows "${text}"`));
    found.push(...(await nestedControlsOn(phone)).map((name) => `has "${name}" inside another control`));
    const hasCrashed = texts.includes(t('FaultPage.title'));
    if (hasCrashed) found.push('fails to draw');
    else if (!isInFront) found.push('does not open');
    if (refusal) found.push(...falseEmptinessIn(texts, refusal, opening));
    else if (!ID && !opening.greetsWithError)
      found.push(...texts.filter(tellsFailure).map((text) => `says "${text}" with the seeds`));
    const place = refusal ? `${opening.name}, ${refusal.load} refused` : opening.name;
    if (found.length > 0) await keepPicture(phone, place);
    if (!(await leave(phone, opening))) {
      found.push("can't be left");
      await keepPicture(phone, place);
    }
    await allow?.();
    found.push(...server.world.faults.splice(0));

    faults.push(...[...new Set(found)].map((fault) => `${place}: ${fault}`));
    if (hasCrashed || (await phone.getByRole('dialog').isVisible())) await dropPhone();
    return { texts, loads };
  };

  const inspect = (opening: Opening, refusal?: Refusal) => inTime(opening, visit(opening, refusal));
  const openings = openingsFor(visitor, prepareSamples(server)).filter(isWanted);
  return { openings, inspect, dropPhone, faults };
};

/** Opens a visitor's pages, or a part of them: first as usual, then with each of their loads refused. */
export const sweepWithRefusals = async (
  journey: Journey,
  visitor: Visitor,
  { share, of } = { share: 1, of: 1 },
) => {
  const { openings, inspect, dropPhone, faults } = inspectorOf(journey, visitor);
  const refused = new Set<string>();
  const size = Math.ceil(openings.length / of);
  for (const opening of openings.slice((share - 1) * size, share * size)) {
    const { texts: usual, loads } = await inspect(opening);
    for (const load of loads) {
      // One row is enough for each route.
      if (refused.has(`${opening.route} ${load}`)) continue;
      refused.add(`${opening.route} ${load}`);
      if ((await inspect(opening, { load, usual })).loads.includes(load)) continue;
      // Some loads are made only once in a session, so take a new phone to refuse them.
      await dropPhone();
      await inspect(opening, { load, usual });
    }
  }
  expect(faults).toEqual([]);
};

/** Opens a visitor's pages, as the user `ID` if given. */
export const sweepOnce = async (journey: Journey, visitor: Visitor, ID?: number) => {
  const { openings, inspect, faults } = inspectorOf(journey, visitor, ID);
  for (const opening of openings) await inspect(opening);
  expect(faults).toEqual([]);
};

/**
 * Opens the pages for a user who has no data. The cases in their parameters belong to another user, as after a wrong
 * link.
 */
export const sweepEmptyAccount = (journey: Journey, visitor: 'student' | 'tutor') => {
  const { role: Type } = visitors[visitor];
  const ID = 5999;
  journey.server.world.accounts.push(
    account({ ID, Type, Nickname: 'Sam', Email: 'sam@tevrin.example', Phone: '65999999' }),
  );
  return sweepOnce(journey, visitor, ID);
};
