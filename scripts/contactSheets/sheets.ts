import type { Browser, Page } from 'playwright-core';
import { misfitsOn } from './misfits';

export const WIDTHS = [375, 320] as const;
type Width = (typeof WIDTHS)[number];

/** The screen sizes for the pictures. The app reads the size only once, so each needs its own phone. */
export const SCREENS = { 375: { width: 375, height: 812 }, 320: { width: 320, height: 568 } };

const MOST_FOLDS = 3;
const OVERLAP = 60;
const GAP = 8;
const COLUMNS = { 375: 4, 320: 5 };
const ROWS = 2;

/**
 * Waits until all images are loaded and nothing has changed for a moment. Endless animations delay it by about a
 * second at most.
 */
const settle = (phone: Page): Promise<void> =>
  phone.evaluate(async () => {
    let changedAt = performance.now();
    const end = changedAt + 1200;
    const watcher = new MutationObserver(() => {
      changedAt = performance.now();
    });
    watcher.observe(document.body, { subtree: true, childList: true, attributes: true, characterData: true });
    do await new Promise((resolve) => setTimeout(() => requestAnimationFrame(resolve), 50));
    while (
      performance.now() < end &&
      (performance.now() - changedAt < 300 || [...document.images].some((image) => !image.complete))
    );
    watcher.disconnect();
  });

/**
 * Scrolls the element in the middle of the screen by nearly its height, or back to its top. False if it didn't move.
 */
const scroll = (phone: Page, to: 'next' | 'top'): Promise<boolean> =>
  phone.evaluate(
    ([where, overlap]) => {
      let box = document.elementFromPoint(innerWidth / 2, innerHeight * 0.6);
      while (box && !(getComputedStyle(box).overflowY === 'auto' && box.scrollHeight > box.clientHeight + 24))
        box = box.parentElement;
      if (!box) return false;
      const before = box.scrollTop;
      box.scrollTop = where === 'top' ? 0 : before + box.clientHeight - overlap;
      return Math.abs(box.scrollTop - before) > 8;
    },
    [to, OVERLAP] as const,
  );

/** Collects pictures of a phone, and puts them with their names on sheets: `e2e/shots/<title>-<width>-<n>.png`. */
export const startSheets = (browser: Browser, title: string, width: Width) => {
  const figures: string[] = [];
  return {
    /** Takes pictures of the page, scrolling down, and prints texts that don't fit. */
    async add(phone: Page, name: string, mostFolds = MOST_FOLDS): Promise<void> {
      const misfits = new Set<string>();
      let fold = 0;
      do {
        await settle(phone);
        const picture = (await phone.screenshot({ scale: 'css' })).toString('base64');
        figures.push(`<div>${'↓'.repeat(fold)} ${name}<img src="data:image/png;base64,${picture}"></div>`);
        for (const misfit of await misfitsOn(phone)) misfits.add(misfit);
      } while (fold++ < mostFolds && (await scroll(phone, 'next')));
      if (fold > 1) await scroll(phone, 'top');
      if (misfits.size > 0) console.log(`${name} at ${width}: ${[...misfits].join(' | ')}`);
    },
    async write(): Promise<void> {
      const columns = COLUMNS[width];
      const table = await browser.newPage({
        viewport: { width: columns * (width + GAP) + GAP, height: 100 },
      });
      for (let number = 1; figures.length > 0; number++) {
        await table.setContent(`<!doctype html><style>
          body { margin: ${GAP}px; display: grid; grid-template-columns: repeat(${columns}, ${width}px); gap: ${GAP}px;
            background: #444; color: white; font: 14px/20px sans-serif; white-space: nowrap }
          div { overflow: hidden } img { display: block }
        </style>${figures.splice(0, columns * ROWS).join('')}`);
        const path = `e2e/shots/${title}-${width}-${number}.png`;
        await table.screenshot({ path, fullPage: true });
        console.log(path);
      }
      await table.close();
    },
  };
};
