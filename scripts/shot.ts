/*
 * Starts a server and a browser for a single picture and stops both afterwards, passing the page's
 * errors and messages on to the terminal.
 */
import { startLocalServer } from '@local-server/server';
import { launchBrowser } from '../e2e/support/browser';
import { openPhone } from '../e2e/support/phone';
import { loadSettings } from './settings';

/** Takes a picture of any page in the browser build: `npx tsx scripts/shot.ts picture.png '?query'`. */
const takeShot = async ([file = 'shot.png', path = '']: string[]) => {
  loadSettings();
  // With port 0 the system picks a free one, so a server that already runs is not in the way.
  const server = await startLocalServer({ port: 0 });
  const browser = await launchBrowser();
  const page = await openPhone(browser, server, { path });
  page.on('pageerror', (error) => console.error(error));
  page.on('console', (message) => console.log(message.text()));
  await page.waitForTimeout(1500);
  await page.screenshot({ path: file });
  await browser.close();
  await server.stop();
};

takeShot(process.argv.slice(2));
