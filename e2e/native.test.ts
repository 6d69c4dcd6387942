import { execFileSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { setTimeout } from 'node:timers/promises';
import { createContext, runInContext } from 'node:vm';
import { type LocalServer, startLocalServer } from '@local-server/server';
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { type RootRoute, rootRoutes } from '@/managers/rootRoutes';
import { createDevice, type Device } from './native/device';
import { settingsFor } from './support/phone';

const REPOSITORY = `${import.meta.dirname}/..`;

/** Milliseconds between two pages. */
const A_QUICK_THUMB = 20;

const OPENED_BY_START: RootRoute[] = ['LoadingPage', 'StartPage'];

interface Handles {
  open(route: RootRoute): void;
  currentRoute(): string | undefined;
  setUserType(role: string): void;
}

/** Makes the program that a phone runs, with a hold on it for this test. */
const bundle = (platform: string): string => {
  const file = `${REPOSITORY}/dist/native-${platform}.js`;
  const options = ['--platform', platform, '--entry-file', 'e2e/native/entry.ts', '--bundle-output', file];
  execFileSync('npx', ['expo', 'export:embed', ...options, '--dev', 'false'], {
    cwd: REPOSITORY,
    stdio: 'ignore',
  });
  return readFileSync(file, 'utf8');
};

describe.each(['android', 'ios'])('the program of an %s phone', (platform) => {
  let server: LocalServer;
  let device: Device;
  const app = () => device.globals.tevrin as Handles;

  beforeAll(async () => {
    server = await startLocalServer({ port: 0 });
    device = createDevice(settingsFor(server.port));
    runInContext(bundle(platform), createContext(device.globals), { filename: `${platform}.js` });
    device.start();
  }, 180_000);
  afterAll(() => server.stop());

  it('starts, passes the gates and asks who is there', async () => {
    await expect.poll(() => app()?.currentRoute(), { timeout: 10_000 }).toBe('StartPage');
    expect(server.world.pushTokens).toMatchObject([{ token: 'push-token', Platform: platform }]);
    expect(device.texts).toContain('我是導師');
  });

  it('opens every page', async () => {
    for (const route of Object.keys(rootRoutes) as RootRoute[]) {
      if (OPENED_BY_START.includes(route)) continue;
      device.texts.length = 0;
      app().setUserType(route.includes('Tutor') ? 'TUTOR' : 'STUDENT');
      app().open(route);
      await setTimeout(A_QUICK_THUMB);
      await expect.poll(() => device.texts.length, { message: route }).toBeGreaterThan(0);
    }
    expect(device.errors).toEqual([]);
  });
});
