import type { Page } from 'playwright-core';

declare global {
  var areCountdownsHeld: boolean;
}

const holdCountdowns = (): void => {
  globalThis.areCountdownsHeld = true;
  const { setInterval } = window;
  Object.assign(window, {
    setInterval: (tick: () => void, gap: number) =>
      setInterval(() => (gap === 1000 && areCountdownsHeld) || tick(), gap),
  });
};

/** Options for a phone on which countdowns stay at their first number, however long the steps take. */
export const COUNTDOWNS_HELD = { script: `(${holdCountdowns})()` };

export const letCountdownsRun = (phone: Page): Promise<void> =>
  phone.evaluate(() => {
    globalThis.areCountdownsHeld = false;
  });
