import { createContext } from 'node:vm';
import { type LocalServer, startLocalServer } from '@local-server/server';
import { afterEach, beforeAll, beforeEach, describe, expect, it } from 'vitest';
import type { UserType } from '@/session/types';
import { SAMPLE_HOST, sampleProviders, sampleRelease } from '../../scripts/native/sampleRelease';
import { openingsFor, visitors } from '../everyPage/openings';
import { VISITORS } from '../everyPage/pages';
import { prepareSamples } from '../everyPage/samples';
import { settingsFor } from '../support/phone';
import { createDevice, type Device } from './device';
import type { Handles } from './entry';
import { developmentProgram, PLATFORMS, releasedProgram } from './programs';

const BUNDLING = 300_000;

const ACCOUNTS = {
  STUDENT: { email: 'student@tevrin.example', password: 'tevrin123' },
  TUTOR: { email: 'tutor@tevrin.example', password: 'tevrin123' },
};

/**
 * Texts that no release may contain: the development handles, a made-up identity, a test card, the local server's
 * address and its passphrase.
 */
const OF_DEVELOPMENT = ['tevrinSettings', '-demo-user', '4242424242424242', 'localhost:3004', 'localphras'];

/** A picture that is drawn anew. Its new address tells how. */
const drawn = (uri: string) => ({
  renderAsync: async () => ({
    saveAsync: async ({ format }: { format: string }) => ({ uri: `${uri} as ${format}` }),
    release() {},
  }),
  release() {},
});

describe.each(PLATFORMS)('the program of an %s phone', (platform) => {
  let program: Awaited<ReturnType<typeof developmentProgram>>;
  let server: LocalServer;
  let device: Device;
  const app = () => device.globals.tevrin as Handles;

  const start = async (
    providers?: Record<string, string>,
    options: Parameters<typeof createDevice>[2] = {},
  ) => {
    device?.stop();
    const settings = { ...settingsFor(server.port), ...providers };
    device = createDevice(platform, settings, { hasProviders: Boolean(providers), ...options });
    program.script.runInContext(createContext(device.globals));
    device.start();
    const hasStarted = () => device.errors.length > 0 || app().currentRoute() === 'StartPage';
    await expect.poll(hasStarted).toBe(true);
    expect(device.errors).toEqual([]);
    await device.settle();
  };

  const enter = async (role: UserType, isLoggedIn: boolean) => {
    await start();
    expect(await app().enter(role, isLoggedIn ? ACCOUNTS[role] : undefined)).toBe(isLoggedIn);
  };

  beforeAll(async () => {
    program = await developmentProgram(platform);
  }, BUNDLING);
  beforeEach(async () => {
    server = await startLocalServer({ port: 0 });
  });
  afterEach(async () => {
    device?.stop();
    await server.stop();
  });

  it.each(VISITORS)(
    'opens every page for a %s, without any provider',
    { timeout: 180_000 },
    async (visitor) => {
      const faults: string[] = [];
      const { role, isGuest } = visitors[visitor];
      const openings = openingsFor(visitor, prepareSamples(server));
      await enter(role, !isGuest);
      for (const opening of openings) {
        const drawnBefore = device.drawnViews();
        app().open(opening);
        await device.settle();
        const fault = device.errors[0] ?? (device.drawnViews() === drawnBefore && 'drew nothing');
        if (!fault) continue;
        faults.push(`${opening.name}: ${fault}`);
        await enter(role, !isGuest);
      }
      expect(faults.length, `\n${faults.join('\n\n')}\n`).toBe(0);
    },
  );

  it('takes its push, sign-in and card tokens from the providers that are set up, and tells them of events', async () => {
    await start(sampleProviders());
    expect(device.texts).toContain('我是導師');
    expect(server.world.pushTokens).toMatchObject([{ token: 'token-of-firebase', Platform: platform }]);
    for (const service of ['Google', 'Facebook', ...(platform === 'ios' ? ['Apple' as const] : [])] as const)
      expect(await app().signInWith(service)).toMatchObject({ token: `token-of-${service}` });
    expect(await app().createCardToken()).toEqual({ token: { id: 'token-of-Stripe', funding: 'Debit' } });
    for (const name of ['C_Sample', 'in_app_purchase', 'C'.repeat(41)]) app().logEvent(name);
    await device.settle();
    expect(device.events).toContain('Facebook C_Sample');
    expect(device.events.filter((event) => event.startsWith('Firebase'))).toEqual(
      ['C_Sample', 'purchase', 'C'.repeat(40)].map((name) => `Firebase ${name}`),
    );
    expect(device.errors).toEqual([]);
  });

  it('tells Facebook nothing of an iPhone’s user who refuses to be tracked, and still signs in with it', async () => {
    await start(sampleProviders(), { refusesTracking: true });
    const isRefused = platform === 'ios';
    expect(await app().signInWith('Facebook')).toMatchObject({
      token: isRefused ? 'proof-of-Facebook' : 'token-of-Facebook',
    });
    app().logEvent('C_Sample');
    await device.settle();
    expect(device.events).toContain('Firebase C_Sample');
    expect(device.events.includes('Facebook C_Sample')).toBe(!isRefused);
    expect(device.errors).toEqual([]);
  });

  it('restarts when the system opens another screen for it, and takes a tap on a notification along', async () => {
    const tapOn = (identifier: string) => ({
      notification: { request: { identifier, content: { data: { page: identifier } }, trigger: null } },
    });
    let last = tapOn('AccountSummary');
    await start(undefined, {
      answers: { ExpoNotificationsEmitter: { getLastNotificationResponse: () => last } },
    });
    const reopen = async (whileClosed = () => {}) => {
      device.closeScreen();
      await device.settle();
      whileClosed();
      device.openScreen();
      await device.settle();
      return { restarts: device.restarts(), tap: device.stored.get('tapBeforeRestart') };
    };
    expect(await reopen()).toEqual({ restarts: 1 });
    const tapped = await reopen(() => {
      last = tapOn('Chatroom');
    });
    expect(tapped).toEqual({ restarts: 2, tap: '{"page":"Chatroom"}' });
    expect(device.errors).toEqual([]);
  });

  it('draws pictures anew, and lets an iPhone cut videos', async () => {
    const asked: object[] = [];
    await start(undefined, {
      answers: {
        ExponentImagePicker: {
          launchImageLibraryAsync: async (options: object) => {
            asked.push(options);
            return { canceled: false, assets: [{ uri: 'original', mimeType: 'image/heic' }] };
          },
        },
        ExpoImageManipulator: { manipulate: drawn },
      },
    });
    const pick = (isVideo: boolean) =>
      app().pickFromLibrary({ isVideo, allowsEditing: true, aspect: [1, 1] });
    expect(await pick(false)).toBe('original as jpeg');
    expect(await pick(true)).toBe('original');
    expect(asked[1]).toMatchObject({ videoExportPreset: 7 });
  });

  it('sends the receipt that was chosen while the phone had closed the app', async () => {
    const chosen = { canceled: false, assets: [{ uri: 'file:///receipt.jpeg' }] };
    await start(undefined, {
      answers: {
        ExponentImagePicker: { getPendingResultAsync: async () => chosen },
        ExpoImageManipulator: { manipulate: drawn },
      },
    });
    const receiptPlace = {
      route: 'AccountDepositFPS',
      params: { price: 750, caseDetail: { ID: 3006, TID: 2001 } },
    };
    device.stored.set('choiceOfFile', JSON.stringify({ userId: 1001, start: 1, time: 1, receiptPlace }));
    await app().enter('STUDENT', ACCOUNTS.STUDENT);
    app().open({ onRoot: { name: 'AfterLoginStudentMain' } });
    await expect.poll(() => app().currentRoute()).toBe('AccountDepositFPS');
    const deposits = () => server.world.received.filter(({ MID }) => MID.service === 'addStudentTransaction');
    await expect.poll(deposits).toHaveLength(1);
  });

  it('is released without anything of development', { timeout: BUNDLING }, async () => {
    const release = await releasedProgram(platform, sampleRelease());
    expect(OF_DEVELOPMENT.filter((text) => program.text.includes(text))).toEqual(OF_DEVELOPMENT);
    expect(OF_DEVELOPMENT.filter((text) => release.includes(text))).toEqual([]);
    expect(release.includes(SAMPLE_HOST)).toBe(true);
  });
});
