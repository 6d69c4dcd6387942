/*
 * Runs the bundled app of each platform inside a Node.js context, with a simulated device in place
 * of the phone and a real local server behind it. The program is built once per platform, while
 * each test gets a new server and each start a new device. Tests steer the app through the handles
 * it puts on its global object, and read errors, texts and events from the device. The last test
 * compares the development program with a released one.
 */
import { createContext } from 'node:vm';
import { type LocalServer, startLocalServer } from '@local-server/server';
import { afterEach, beforeAll, beforeEach, describe, expect, it } from 'vitest';
import type { UserType } from '@/session/types';
import { SAMPLE_HOST, SAMPLE_PROVIDERS, sampleRelease } from '../tools/native/sampleRelease';
import { createDevice, type Device } from './native/device';
import type { Handles } from './native/entry';
import { developmentProgram, PLATFORMS, releasedProgram } from './native/programs';
import { settingsFor } from './support/phone';

const BUNDLING = 300_000;

const ACCOUNTS = {
  STUDENT: { email: 'student@tevrin.example', password: 'tevrin123' },
  TUTOR: { email: 'tutor@tevrin.example', password: 'tevrin123' },
};

/** The handles, a made-up identity, a test card, the local server's address and its passphrase. */
const OF_DEVELOPMENT = ['tevrinSettings', '-demo-user', '4242424242424242', 'localhost:3004', 'localphras'];

describe.each(PLATFORMS)('the program of an %s phone', (platform) => {
  let program: Awaited<ReturnType<typeof developmentProgram>>;
  let server: LocalServer;
  let device: Device;
  // Looked up at each call, because every start replaces the device and with it the app's globals.
  const app = () => device.globals.tevrin as Handles;

  const start = async (providers?: Record<string, string>) => {
    device?.stop();
    device = createDevice(platform, { ...settingsFor(server.port), ...providers }, Boolean(providers));
    program.script.runInContext(createContext(device.globals));
    device.start();
    // An error also ends the wait, so that the next check prints it instead of a timeout after 30
    // seconds.
    const hasStarted = () => device.errors.length > 0 || app().currentRoute() === 'StartPage';
    await expect.poll(hasStarted, { timeout: 30_000 }).toBe(true);
    expect(device.errors).toEqual([]);
    await device.settle();
  };

  const enter = async (role: UserType, isLoggedIn: boolean) => {
    await start();
    // The app's own login state must match what was asked for: true with an account, false for a
    // guest.
    expect(await app().enter(role, isLoggedIn ? ACCOUNTS[role] : undefined)).toBe(isLoggedIn);
  };

  beforeAll(async () => {
    program = await developmentProgram(platform);
  }, BUNDLING);
  beforeEach(async () => {
    // With port 0 the system picks a free port, which `start` then passes to the app in its
    // settings.
    server = await startLocalServer({ port: 0 });
  });
  afterEach(async () => {
    // The device goes first, so that the app isn't left running against a server that has stopped.
    device?.stop();
    await server.stop();
  });

  it.each([
    ['STUDENT', 'logged in'],
    ['TUTOR', 'logged in'],
    ['STUDENT', 'as a guest'],
    ['TUTOR', 'as a guest'],
  ] as const)(
    'opens every page for a %s, %s, without any provider',
    { timeout: 180_000 },
    async (role, how) => {
      // Faults are collected over all pages, so one run reports every broken page and not just the
      // first.
      const faults: string[] = [];
      const isLoggedIn = how === 'logged in';
      await enter(role, isLoggedIn);
      for (const opening of app().openingsFor(role)) {
        // The count of drawn views has to change while the page opens. A page that throws nothing
        // but leaves it unchanged is a fault too.
        const drawnBefore = device.drawnViews();
        app().open(opening);
        await device.settle();
        const fault = device.errors[0] ?? (device.drawnViews() === drawnBefore && 'drew nothing');
        if (fault) faults.push(`${opening.page}${opening.tab ? ` in the tab ${opening.tab}` : ''}: ${fault}`);
        // A login page ends the session, and the pages after it would be shown nothing but refusals.
        if (fault || (isLoggedIn && !app().isLoggedIn())) await enter(role, isLoggedIn);
      }
      const hint = 'A page that needs parameters has a row in e2e/native/sampleParams.ts.';
      expect(faults.length, `\n${faults.join('\n\n')}\n\n${hint}\n`).toBe(0);
    },
  );

  it('takes its push, sign-in and card tokens from the providers that are set up, and tells them of events', async () => {
    await start({ ...SAMPLE_PROVIDERS, GOOGLE_ClIENT_ID: SAMPLE_PROVIDERS.GOOGLE_CLIENT_ID });
    expect(device.texts).toContain('我是導師');
    expect(server.world.pushTokens).toMatchObject([{ token: 'token-of-firebase', Platform: platform }]);
    for (const service of ['Google', 'Facebook', ...(platform === 'ios' ? ['Apple' as const] : [])] as const)
      expect(await app().signInWith(service)).toMatchObject({ token: `token-of-${service}` });
    expect(await app().createCardToken()).toEqual({ token: { id: 'token-of-Stripe', funding: 'Debit' } });
    // The last name has 41 letters and is expected at Firebase with 40. The second is expected
    // there under the name `purchase`.
    for (const name of ['C_Sample', 'in_app_purchase', 'C'.repeat(41)]) app().logEvent(name);
    await device.settle();
    expect(device.events).toContain('Facebook C_Sample');
    expect(device.events.filter((event) => event.startsWith('Firebase'))).toEqual(
      ['C_Sample', 'purchase', 'C'.repeat(40)].map((name) => `Firebase ${name}`),
    );
    expect(device.errors).toEqual([]);
  });

  it('is released without anything of development', { timeout: BUNDLING }, async () => {
    const release = await releasedProgram(platform, sampleRelease());
    // Finding all the texts in the development program first proves that the search works.
    // Otherwise a misspelt text would make the next check pass for nothing.
    expect(OF_DEVELOPMENT.filter((text) => program.text.includes(text))).toEqual(OF_DEVELOPMENT);
    expect(OF_DEVELOPMENT.filter((text) => release.includes(text))).toEqual([]);
    // The sample host must be in the bundle, which shows that the release was built from the
    // sample settings.
    expect(release.includes(SAMPLE_HOST)).toBe(true);
  });
});
