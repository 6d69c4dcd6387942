import type { LocalServer } from '@local-server/server';
import type { Browser, Locator, Page } from 'playwright-core';
import type { SettingName } from '@/config/settings';
import { STUDENT_NOTICES, TUTOR_NOTICES } from '@/pages/chatlists/host/notices';

/** Settings that point the app at one local server. */
export const settingsFor = (port: number): Partial<Record<SettingName, string>> => {
  const http = `http://localhost:${port}`;
  return {
    WS_SERVER: `ws://localhost:${port}/`,
    VERSION_CHECKING: `${http}/version`,
    STATIC_DATA_SERVER: `${http}/StaticData/data`,
    DATA_SERVER: `${http}/`,
    UPLOAD_URL: `${http}/`,
    MEDIA_ADDRESSES: `${http}/objects/`,
    NOTIFICATION_URL: `${http}/notification`,
    WEB_HOST: http,
    PARTNER_PAGES: `${http}/partners`,
    TUTOR_BOT_PAGE: `${http}/bots/tutor`,
    STUDENT_BOT_PAGE: `${http}/bots/student`,
    STUDENT_FAQ_BOT_PAGE: `${http}/bots/questions`,
    ALIPAY_REDIRECT_URL: `${http}/app/TevrinAlipay.php`,
    ALIPAY_RETURN_URL: `${http}/app/paymentEnd`,
    GEOCODING_URL: http,
    REMOTE_CONFIG_URL: `${http}/remoteConfig`,
    CRASH_REPORT_URL: `${http}/crash`,
    PMF_SURVEY_FORM: `${http}/forms/survey`,
  };
};

const NOTICE_KEYS = [TUTOR_NOTICES, STUDENT_NOTICES].flatMap(({ keys }) => [
  keys.rules,
  keys.matchFlow,
  keys.rating,
]);

/** A phone has seen what is shown only once. For `storage`, this makes the chatrooms' rules, guide and prompt new to it. */
export const CHAT_NOTICES_UNSEEN = Object.fromEntries(NOTICE_KEYS.map((key) => [key, undefined]));

/** The same for the home's tour and its hint about referral codes. */
export const HOME_NOTICES_UNSEEN = { STUDENT_FIRST_USE_APP: undefined, COUPON_INDICATOR_V3: undefined };

const SEEN = {
  ...Object.fromEntries(NOTICE_KEYS.map((key) => [key, true])),
  STUDENT_FIRST_USE_APP: false,
  COUPON_INDICATOR_V3: 6,
};

export interface PhoneOptions {
  /** What follows the address, such as `?os=ios`. */
  path?: string;
  /** 375 by 812, unless given. */
  screen?: { width: number; height: number };
  settings?: Partial<Record<SettingName, string>>;
  /** What the phone has stored before the app starts for the first time. */
  storage?: Record<string, unknown>;
  /** Data of a notification whose tap starts the app. */
  launchNotification?: Record<string, string>;
  /** Runs in the page before the app does. */
  script?: string;
  /** Pixels to a point; 1 is drawn sooner. */
  scale?: number;
}

/** A phone with storage of its own, on which the app has been opened. */
export const openPhone = async (
  browser: Browser,
  server: LocalServer,
  {
    path = '',
    screen = { width: 375, height: 812 },
    scale = 2,
    settings = {},
    storage = {},
    launchNotification,
    script,
  }: PhoneOptions = {},
): Promise<Page> => {
  const context = await browser.newContext({
    viewport: screen,
    deviceScaleFactor: scale,
    hasTouch: true,
    permissions: ['clipboard-read', 'clipboard-write'],
  });
  await context.addInitScript(
    ({ values, stored, launch }) => {
      Object.assign(globalThis, { tevrinSettings: values, tevrinLaunchNotification: launch });
      // The app grants the data server three seconds, which a machine that runs many phones at once may need itself.
      const limitOf = AbortSignal.timeout.bind(AbortSignal);
      AbortSignal.timeout = (limit) => limitOf(limit * 10);
      if (location.protocol === 'about:' || window !== top || localStorage.length > 0) return;
      for (const [key, value] of Object.entries(stored))
        if (value !== undefined) localStorage.setItem(key, JSON.stringify(value));
    },
    {
      values: { ...settingsFor(server.port), ...settings },
      stored: { ...SEEN, ...storage },
      launch: launchNotification,
    },
  );
  if (script) await context.addInitScript(script);
  context.setDefaultTimeout(30_000);
  const page = await context.newPage();
  page.on('pageerror', (error) => server.world.faults.push(`The page threw ${error.stack ?? error}`));
  const answer = await page.goto(`http://localhost:${server.port}/${path}`);
  if (!answer?.ok()) throw new Error('There is no browser build in dist/web. `npm test` makes it.');
  return page;
};

/** A button by its whole name, on a phone or in one place of it. */
export const button = (place: Page | Locator, name: string): Locator =>
  place.getByRole('button', { name, exact: true });

/** Two taps on the place of a control, whatever lies there by the second. The page times them, so load can't part them. */
export const doubleTap = async (control: Locator, gap = 80): Promise<void> => {
  await control.click({ trial: true });
  await control.evaluate(async (element, wait) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    for (const detail of [1, 2]) {
      const pause = new Promise((resolve) => setTimeout(resolve, wait));
      const target = document.elementFromPoint(x + width / 2, y + height / 2);
      for (const type of ['mousedown', 'mouseup', 'click'])
        target?.dispatchEvent(new MouseEvent(type, { bubbles: true, detail }));
      await pause;
    }
  }, gap);
};

/** Pulls a list down from its top, starting on one of its first pieces. */
export const pullDown = async (phone: Page, from: Locator): Promise<void> => {
  // While a hover waits for its piece to take taps, it scrolls the list to other places.
  await from.hover();
  const { x, y, width, height } = await from.evaluate((piece) => {
    for (let holder = piece.parentElement; holder; holder = holder.parentElement) holder.scrollTop = 0;
    const { x, y, width, height } = piece.getBoundingClientRect();
    return { x, y, width, height };
  });
  await phone.mouse.move(x + width / 2, y + height / 2);
  await phone.mouse.down();
  await phone.mouse.move(180, 600, { steps: 5 });
  await phone.mouse.up();
};
