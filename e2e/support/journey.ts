import { type LocalServer, startLocalServer } from '@local-server/server';
import { accountOf } from '@local-server/world';
import type { Browser, Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, beforeEach, expect } from 'vitest';
import type { DevHandles } from '@/app/devHandles.web';
import { StorageKeys } from '@/session/storageKeys';
import type { UserType } from '@/session/types';
import { FOR_SHORT_VISITS, launchBrowser } from './browser';
import { passUntil } from './passUntil';
import { openPhone, type PhoneOptions, settingsFor } from './phone';
import { type Relay, startRelay } from './relay';
import { lineOf } from './steps';
import { noteToasts } from './toasts';

declare global {
  /** The app's development handles, on the page of a phone. */
  var tevrin: DevHandles;
}

/**
 * Starts a browser for all journeys of a file, and a newly seeded server for each journey. Phones opened with `open`
 * are closed at the end.
 */
export const startJourneys = (browserArguments: string[] = []) => {
  let browser: Browser;
  let server: LocalServer;
  let relay: Relay | undefined;
  let phones: Page[] = [];
  const journey = {
    get server() {
      return server;
    },
    /** Lets users without a phone and the staff act, and decides what happens to the next reply. */
    get scene() {
      return server.scene;
    },
    async open(options?: PhoneOptions): Promise<Page> {
      const script = `(${noteToasts})();${options?.script ?? ''}`;
      // `scale: 1`, since here the processor draws every pixel, and a sharper screen would only take longer. Fonts
      // (`WEB_HOST`) never come through the relay: a phone has them installed, and while they hang, no screenshot can
      // be taken.
      const { WEB_HOST } = settingsFor(server.port);
      const settings = { ...(relay && { ...settingsFor(relay.port), WEB_HOST }), ...options?.settings };
      const phone = await openPhone(browser, server, { scale: 1, ...options, settings, script });
      phones.push(phone);
      return phone;
    },
    /** From now on, new phones are connected through a relay, which can be slow, fall silent, or change the network. */
    async openRelay(): Promise<Relay> {
      relay = await startRelay(server.port);
      server.world.host = `http://localhost:${relay.port}`;
      return relay;
    },
    /** Changes the network of all phones. The phones report it, but the server isn't told. */
    changeNetwork(): void {
      relay?.changeNetwork();
      for (const phone of phones) phone.evaluate(() => dispatchEvent(new Event('online')));
    },
    /**
     * Opens a phone on which this user has logged in before, and waits for the first page. `tab` is the tab that was
     * open last.
     */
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
    /** The `storage` of a phone on which this user has logged in before. */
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
    /** All services that the app has called so far, in order. */
    asked: (): string[] => server.world.received.map(({ MID }) => MID.service),
    /** The fields of all requests for a service so far. */
    sent: (service: string) =>
      server.world.received.filter(({ MID }) => MID.service === service).map(({ fields }) => fields),
    timesAsked: (service: string): number => journey.sent(service).length,
    /** Waits until the phone has got all its replies. */
    async untilAnswered(phone: Page): Promise<void> {
      await expect.poll(() => phone.evaluate(() => tevrin.isAsking())).toBe(false);
    },
    /** Cuts the lines of all phones. A phone notices it a moment later; what it sends until then is lost. */
    cutLine(): void {
      for (const connection of server.world.connections) connection.close();
    },
    /**
     * Cuts all lines while this phone has no request under way, and waits until it has noticed. No line can open until
     * `allowLines`.
     */
    async takeLineDown(phone: Page): Promise<void> {
      if (server.world.refuseUntil === 0) await journey.untilAnswered(phone);
      server.world.refuseUntil = Number.POSITIVE_INFINITY;
      journey.cutLine();
      await expect.poll(() => lineOf(phone)).not.toBe('STATE_CONNECTED');
    },
    /** Moves the phone's clock on until it has a new line. Then it still needs a moment to log in and catch up. */
    async passUntilNewLine(phone: Page): Promise<void> {
      const { connections } = server.world;
      const known = new Set(connections);
      await passUntil(phone, async () => [...connections].some((connection) => !known.has(connection)));
      await expect.poll(() => lineOf(phone)).toBe('STATE_CONNECTED');
    },
    allowLines(): void {
      server.world.refuseUntil = 0;
    },
    /** Calls `send` while there is no line. The line comes back after the phone has tried once in vain to open one. */
    async withoutLine(phone: Page, send: () => Promise<unknown>): Promise<void> {
      await journey.takeLineDown(phone);
      await send();
      await expect.poll(() => lineOf(phone)).toBe('STATE_RECONNECTING');
      journey.allowLines();
    },
  };
  beforeAll(async () => {
    browser = await launchBrowser([FOR_SHORT_VISITS, ...browserArguments]);
  });
  beforeEach(async () => {
    server = await startLocalServer({ port: 0 });
  });
  afterEach(async ({ task }) => {
    // If a journey has failed, save a picture of each phone.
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
