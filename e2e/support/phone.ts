import type { LocalServer } from '@local-server/server';
import type { Browser, Locator, Page } from 'playwright-core';
import type { SettingName } from '@/config/settings';
import { STUDENT_NOTICES, TUTOR_NOTICES } from '@/pages/chatlists/host/notices';

/** The settings for an app that uses this local server. */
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
    CRASH_REPORT_URL: `${http}/crash`,
    PMF_SURVEY_FORM: `${http}/forms/survey`,
  };
};

const NOTICE_KEYS = [TUTOR_NOTICES, STUDENT_NOTICES].flatMap(({ keys }) => [
  keys.rules,
  keys.matchFlow,
  keys.rating,
]);

/**
 * Phones of journeys have already seen everything that is shown only once. With this `storage` a phone hasn't seen the
 * chatroom's rules, guide and prompt yet.
 */
export const CHAT_NOTICES_UNSEEN = Object.fromEntries(NOTICE_KEYS.map((key) => [key, undefined]));

/** The same for the tour of the student's home and the hint about referral codes. */
export const HOME_NOTICES_UNSEEN = { STUDENT_FIRST_USE_APP: undefined, COUPON_INDICATOR_V3: undefined };

const SEEN = {
  ...Object.fromEntries(NOTICE_KEYS.map((key) => [key, true])),
  STUDENT_FIRST_USE_APP: false,
  COUPON_INDICATOR_V3: 6,
};

export interface PhoneOptions {
  /** Added to the address, such as `?os=ios`. */
  path?: string;
  /** By default 375 by 812. */
  screen?: { width: number; height: number };
  settings?: Partial<Record<SettingName, string>>;
  /** What is stored on the phone before the app's first start. */
  storage?: Record<string, unknown>;
  /** The data of a notification by which the user starts the app. */
  launchNotification?: Record<string, string>;
  /** A script that runs on the page before the app. */
  script?: string;
  /** Pixels for each point. With 1 the phone draws faster. */
  scale?: number;
}

/** Opens the app on a new phone, which has its own storage. */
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
      // Makes the app's time limits ten times as long. A machine that runs many phones could need the usual three
      // seconds itself.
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

/** Finds a button by its whole name, on a phone or in one part of the page. */
export const button = (place: Page | Locator, name: string): Locator =>
  place.getByRole('button', { name, exact: true });

/**
 * Taps twice at the place of a control. The second tap hits whatever is there by then. The page itself times the taps,
 * so that they stay close together on a busy machine.
 */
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

/** Pulls a list down from its top. `from` is one of its first elements. */
export const pullDown = async (phone: Page, from: Locator): Promise<void> => {
  // While `hover` waits for the element, it may scroll the list. So scroll back to the top before measuring.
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
