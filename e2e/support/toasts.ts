import type { Page } from 'playwright-core';
import { expect } from 'vitest';

declare global {
  /** Texts of the toasts that a phone has shown and no journey has read yet. */
  var unreadToasts: string[];
}

/** Runs in a phone's page before the app does. */
export const noteToasts = (): void => {
  globalThis.unreadToasts = [];
  const noted = new WeakSet<Element>();
  new MutationObserver(() => {
    for (const showing of document.querySelectorAll('[data-testid=toast] > *')) {
      if (!noted.has(showing)) unreadToasts.push(showing.textContent);
      noted.add(showing);
    }
  }).observe(document, { subtree: true, childList: true });
};

/** Waits for a toast with this text since the last one read. It may be gone again: a toast lasts two seconds. */
export const readToast = async (phone: Page, text: string): Promise<void> => {
  await expect.poll(() => phone.evaluate(() => unreadToasts)).toContainEqual(expect.stringContaining(text));
  await phone.evaluate(
    (words) => unreadToasts.splice(0, unreadToasts.findIndex((toast) => toast.includes(words)) + 1),
    text,
  );
};

/** Texts of all toasts since the last one read, also of those that are gone. */
export const takeToasts = (phone: Page): Promise<string[]> => phone.evaluate(() => unreadToasts.splice(0));

/** Leaves the toasts so far behind. The app's own outlives its page, and would pass for the next page's. */
export const untilNoToast = async (phone: Page): Promise<void> => {
  await phone.waitForFunction(() => !document.querySelector('[data-testid=toast]'));
  await takeToasts(phone);
};
