/*
 * Photographs the app's pages as one visitor sees them at one width, using a local server with
 * samples. One phone enters once and then goes through the chosen openings in turn, while `sheets`
 * collects the pictures until the end.
 */
import { startLocalServer } from '@local-server/server';
import { openingsFor } from '../e2e/everyPage/openings';
import { VISITORS } from '../e2e/everyPage/pages';
import { prepareSamples } from '../e2e/everyPage/samples';
import { enter, IPHONE_WITH_ALL_TABS, openPage } from '../e2e/everyPage/visit';
import { launchBrowser } from '../e2e/support/browser';
import { openPhone } from '../e2e/support/phone';
import { SCREENS, startSheets, WIDTHS } from './contactSheets/sheets';
import { loadSettings } from './settings';

const USAGE = `npx tsx scripts/contactSheets.ts ${VISITORS.join('|')} ${WIDTHS.join('|')} [pattern of page names]`;

/** Hides tips that would cover the pages at a first visit. */
const TIPS_SEEN = {
  NEVER_SHOW_STUDENT_APPLY: true,
  TUTOR_14_DAYS_UPDATE_3008: true,
  TUTOR_14_DAYS_UPDATE_3009: true,
};

/** Puts pictures of the app's pages side by side, on sheets in `e2e/shots`. */
const makeSheets = async ([who, size, pattern = '']: string[]) => {
  const visitor = VISITORS.find((each) => each === who);
  // A missing size becomes NaN, which equals no width, so it ends in the usage message.
  const width = WIDTHS.find((each) => each === Number(size));
  if (!visitor || !width) throw new Error(`Say: ${USAGE}`);
  loadSettings();
  const server = await startLocalServer({ port: 0 });
  const browser = await launchBrowser();
  const sheets = startSheets(browser, visitor, width);
  try {
    const openings = openingsFor(visitor, prepareSamples(server));
    const phone = await openPhone(browser, server, {
      path: IPHONE_WITH_ALL_TABS,
      screen: SCREENS[width],
      storage: TIPS_SEEN,
    });
    await enter(phone, server, visitor);
    // Without a pattern, the empty expression matches every name. Case doesn't matter: `chat` also
    // finds `Chatroom`.
    for (const opening of openings.filter(({ name }) => new RegExp(pattern, 'i').test(name))) {
      await openPage(phone, opening);
      await sheets.add(phone, opening.name);
    }
  } finally {
    // Comes before the browser closes, because the sheets are drawn on a page of it. In `finally`,
    // it also saves the pictures taken before an opening failed.
    await sheets.write();
    await browser.close();
    await server.stop();
  }
};

makeSheets(process.argv.slice(2));
