import type { LocalServer } from '@local-server/server';
import { userOf } from '@local-server/world';
import type { Page } from 'playwright-core';
import type { DevHandles } from '@/app/devHandles.web';
import { type Opening, startOf, visitors } from './openings';
import type { Visitor } from './pages';

declare const tevrin: DevHandles;

/** The address for a phone on which all pages can be opened. */
export const IPHONE_WITH_ALL_TABS = '?os=ios&liveCourses';

const SEEDED = { STUDENT: 1001, TUTOR: 2001 };

/** Waits until all replies are there, no page is sliding, and nothing appears or disappears any more. */
export const settle = (phone: Page): Promise<void> =>
  phone.evaluate(async () => {
    const QUIET_FRAMES = 6;
    let [quiet, before] = [0, ''];
    while (quiet < QUIET_FRAMES) {
      await new Promise(requestAnimationFrame);
      const cards = [...document.querySelectorAll<HTMLElement>('[style*="translateX"]')]
        .filter((card) => card.offsetHeight > innerHeight * 0.8)
        .map((card) => Math.round(card.getBoundingClientRect().x));
      const state = `${document.querySelectorAll('*').length} ${cards}`;
      quiet = state === before && !tevrin.isAsking() ? quiet + 1 : 0;
      before = state;
    }
  });

/** Brings a phone from the role choice to the visitor's home, as the user `ID`, or else as 1001 or 2001. */
export const enter = async (
  phone: Page,
  { world }: LocalServer,
  visitor: Visitor,
  ID?: number,
): Promise<void> => {
  const { role, isGuest, tabs } = visitors[visitor];
  await phone.waitForFunction(() => 'tevrin' in globalThis && tevrin.currentRoute() === 'StartPage');
  const { Email, Pwd } = userOf(world, ID ?? SEEDED[role]);
  await phone.evaluate(
    async ([as, login, home]) => {
      tevrin.skipSlides();
      if (login) await tevrin.logIn(as, ...login);
      else tevrin.chooseRole(as);
      tevrin.startOver(home);
    },
    [role, isGuest ? undefined : ([Email, Pwd ?? ''] as const), tabs] as const,
  );
  await settle(phone);
};

/** Closes all pages, and shows the first page of the tab from which the next one is opened. */
export const standBefore = async (phone: Page, { visitor, tab }: Opening): Promise<void> => {
  await phone.evaluate(
    ([tabs, screen, start]) => {
      const [first, ...above] = tevrin.openRoutes();
      if (first !== tabs || above.includes(tabs)) tevrin.startOver(tabs, { screen });
      else if (above.length > 0 || tevrin.currentRoute() !== start)
        tevrin.open(tabs, { screen, params: { screen: start, pop: true } });
    },
    [visitors[visitor].tabs, tab, startOf(tab)] as const,
  );
  await settle(phone);
};

/** Opens a page above the one in front. For the first page of a tab, all tabs are opened anew. */
export const openAbove = async (
  phone: Page,
  { visitor, tab, isTabStart, draft, onRoot }: Opening,
): Promise<void> => {
  if (draft) await phone.evaluate((answers) => tevrin.setCaseDraft(answers), draft);
  if (isTabStart)
    await phone.evaluate(([tabs, screen]) => tevrin.startOver(tabs, { screen }), [
      visitors[visitor].tabs,
      tab,
    ] as const);
  else await phone.evaluate(({ name, params }) => tevrin.open(name, params), onRoot);
  await settle(phone);
};

/** Opens a page, on a phone that `enter` has prepared, and waits until it has settled. */
export const openPage = async (phone: Page, opening: Opening): Promise<void> => {
  await standBefore(phone, opening);
  await openAbove(phone, opening);
};
