import type { LocalServer } from '@local-server/server';
import type { Browser, Page } from 'playwright-core';
import type { SettingName } from '@/config/settings';

/** Settings that point the app at one local server. */
const settingsFor = (port: number): Partial<Record<SettingName, string>> => {
  const http = `http://localhost:${port}`;
  return {
    WS_SERVER: `ws://localhost:${port}/`,
    VERSION_CHECKING: `${http}/version`,
    STATIC_DATA_SERVER: `${http}/StaticData/data`,
    DATA_SERVER: `${http}/`,
    UPLOAD_URL: `${http}/`,
    NOTIFICATION_URL: `${http}/notification`,
    WEB_HOST: http,
    GEOCODING_URL: http,
    REMOTE_CONFIG_URL: `${http}/remoteConfig`,
    CRASH_REPORT_URL: `${http}/crash`,
  };
};

interface PhoneOptions {
  /** What follows the address, such as `?os=ios`. */
  path?: string;
  settings?: Partial<Record<SettingName, string>>;
}

/** A phone of 375 by 812 with storage of its own, on which the app has been opened. */
export const openPhone = async (
  browser: Browser,
  server: LocalServer,
  { path = '', settings = {} }: PhoneOptions = {},
): Promise<Page> => {
  const context = await browser.newContext({
    viewport: { width: 375, height: 812 },
    deviceScaleFactor: 2,
    hasTouch: true,
  });
  await context.addInitScript(
    (values) => {
      Object.assign(globalThis, { tevrinSettings: values });
    },
    { ...settingsFor(server.port), ...settings },
  );
  const page = await context.newPage();
  await page.goto(`http://localhost:${server.port}/${path}`);
  return page;
};
