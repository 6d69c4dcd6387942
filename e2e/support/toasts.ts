import type { Page } from 'playwright-core';
import { expect } from 'vitest';

declare global {
  /** Texts of toasts that a phone has shown and the journey hasn't read yet. */
  var unreadToasts: string[];
}

/** Collects the texts of toasts. Runs on the phone's page before the app. */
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

/**
 * Waits for a toast with this text after the last one that was read. It is also found if it has disappeared, which
 * takes only two seconds.
 */
export const readToast = async (phone: Page, text: string): Promise<void> => {
  await expect.poll(() => phone.evaluate(() => unreadToasts)).toContainEqual(expect.stringContaining(text));
  await phone.evaluate(
    (words) => unreadToasts.splice(0, unreadToasts.findIndex((toast) => toast.includes(words)) + 1),
    text,
  );
};

/** Returns the texts of all toasts since the last one that was read, even if they have disappeared. */
export const takeToasts = (phone: Page): Promise<string[]> => phone.evaluate(() => unreadToasts.splice(0));

/**
 * Waits until no toast is shown, and forgets those so far. A toast stays when the page changes, and could be taken for
 * one of the next page.
 */
export const untilNoToast = async (phone: Page): Promise<void> => {
  await phone.waitForFunction(() => !document.querySelector('[data-testid=toast]'));
  await takeToasts(phone);
};
