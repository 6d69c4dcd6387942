import { type LocalServer, startLocalServer } from '@local-server/server';
import { accountOf } from '@local-server/world';
import type { Browser, Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, beforeEach, expect } from 'vitest';
import type { DevHandles } from '@/app/devHandles.web';
import { StorageKeys } from '@/session/storageKeys';
import type { UserType } from '@/session/types';
import { launchBrowser } from './browser';
import { passUntil } from './passUntil';
import { openPhone, type PhoneOptions, settingsFor } from './phone';
import { type Relay, startRelay } from './relay';
import { lineOf } from './steps';
import { noteToasts } from './toasts';

declare global {
  /** The app's handles, inside a phone's page. */
  var tevrin: DevHandles;
}

/**
 * A browser for the journeys of a file, and a server with fresh seeds for each of them. Every phone opened with
 * `open` is closed at the end.
 */
export const startJourneys = (browserArguments?: string[]) => {
  let browser: Browser;
  let server: LocalServer;
  let relay: Relay | undefined;
  let phones: Page[] = [];
  const journey = {
    get server() {
      return server;
    },
    /** Users without a phone, the staff, and what becomes of the next reply. */
    get scene() {
      return server.scene;
    },
    async open(options?: PhoneOptions): Promise<Page> {
      const script = `(${noteToasts})();${options?.script ?? ''}`;
      // The processor draws every pixel here: a sharper screen only costs time.
      // A phone has its letters; those of the page would hang on a network that fell silent, and each screenshot with them.
      const { WEB_HOST } = settingsFor(server.port);
      const settings = { ...(relay && { ...settingsFor(relay.port), WEB_HOST }), ...options?.settings };
      const phone = await openPhone(browser, server, { scale: 1, ...options, settings, script });
      phones.push(phone);
      return phone;
    },
    /** Phones opened from now on reach the server through a relay, which can be slow, fall silent and change. */
    async openRelay(): Promise<Relay> {
      relay = await startRelay(server.port);
      server.world.host = `http://localhost:${relay.port}`;
      return relay;
    },
    /** All phones are on another network from now on, and report it. Nobody tells the server. */
    changeNetwork(): void {
      relay?.changeNetwork();
      for (const phone of phones) phone.evaluate(() => dispatchEvent(new Event('online')));
    },
    /** The phone of a user who logged in on it before, once the app has come to a page: to `tab`, if that was seen last. */
    async openAs(
      role: UserType,
      ID: number,
      { tab, ...options }: PhoneOptions & { tab?: string } = {},
    ): Promise<Page> {
      const storage = { ...journey.rememberedLogin(role, ID), USER_LAST_SEEN_PAGE: tab, ...options.storage };
      const phone = await journey.open({ ...options, storage });
      if (tab) await journey.waitForRoute(phone, tab);
      else
        await phone.waitForFunction(
          () => ![undefined, 'LoadingPage'].includes(globalThis.tevrin?.currentRoute()),
        );
      return phone;
    },
    account(Type: UserType, ID: number) {
      const account = accountOf(server.world, ID, Type);
      if (!account) throw new Error(`The server knows no ${Type} ${ID}`);
      return account;
    },
    /** What a phone has stored on which this user logged in before; for the phone's `storage`. */
    rememberedLogin(Type: UserType, ID: number): Record<string, unknown> {
      const account = journey.account(Type, ID);
      Object.assign(account, { UUID: 'device-of-the-journey', LoginToken: 'remembered' });
      return {
        [StorageKeys.userType]: Type,
        [StorageKeys.deviceId]: account.UUID,
        'secure.login': { [Type]: { loginId: account.Email, loginToken: account.LoginToken } },
      };
    },
    /** Waits until the page of this route is in front. */
    waitForRoute: async (phone: Page, route: string): Promise<void> => {
      await phone.waitForFunction((name) => globalThis.tevrin?.currentRoute() === name, route);
    },
    /** Services that the app has asked for so far, in order. */
    asked: (): string[] => server.world.received.map(({ MID }) => MID.service),
    /** The fields of each request for a service so far. */
    sent: (service: string) =>
      server.world.received.filter(({ MID }) => MID.service === service).map(({ fields }) => fields),
    timesAsked: (service: string): number => journey.sent(service).length,
    /** Waits until the phone has the reply to all that it asked for. */
    async untilAnswered(phone: Page): Promise<void> {
      await expect.poll(() => phone.evaluate(() => tevrin.isAsking())).toBe(false);
    },
    /** Closes every phone's line. A phone learns of it a moment later: what it sends until then is lost. */
    cutLine(): void {
      for (const connection of server.world.connections) connection.close();
    },
    /** Closes every line between two requests of this phone, and waits until it knows. None opens until `allowLines`. */
    async takeLineDown(phone: Page): Promise<void> {
      if (server.world.refuseUntil === 0) await journey.untilAnswered(phone);
      server.world.refuseUntil = Number.POSITIVE_INFINITY;
      journey.cutLine();
      await expect.poll(() => lineOf(phone)).not.toBe('STATE_CONNECTED');
    },
    /** Lets a phone's waits go by until it has found a line. From then on it needs its time, to log in and catch up. */
    async passUntilNewLine(phone: Page): Promise<void> {
      const { connections } = server.world;
      const known = new Set(connections);
      await passUntil(phone, async () => [...connections].some((connection) => !known.has(connection)));
      await expect.poll(() => lineOf(phone)).toBe('STATE_CONNECTED');
    },
    allowLines(): void {
      server.world.refuseUntil = 0;
    },
    /** The user sends something while the line is down. It is back once the phone has tried in vain to open one. */
    async withoutLine(phone: Page, send: () => Promise<unknown>): Promise<void> {
      await journey.takeLineDown(phone);
      await send();
      await expect.poll(() => lineOf(phone)).toBe('STATE_RECONNECTING');
      journey.allowLines();
    },
  };
  beforeAll(async () => {
    browser = await launchBrowser(browserArguments);
  });
  beforeEach(async () => {
    server = await startLocalServer({ port: 0 });
  });
  afterEach(async ({ task }) => {
    // What each phone showed when a journey failed.
    if (task.result?.state === 'fail')
      for (const [place, phone] of phones.entries())
        await phone.screenshot({ path: `e2e/shots/failed/${task.file.name}-${place}.png` }).catch(() => {});
    for (const phone of phones) await phone.context().close();
    phones = [];
    await relay?.stop();
    relay = undefined;
    await server.stop();
    expect(server.world.faults).toEqual([]);
  });
  afterAll(() => browser.close());
  return journey;
};

export type Journey = ReturnType<typeof startJourneys>;
