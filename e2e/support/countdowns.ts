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

/** For a phone's options: what counts seconds down stands at its first figure, however long the steps take. */
export const COUNTDOWNS_HELD = { script: `(${holdCountdowns})()` };

export const letCountdownsRun = (phone: Page): Promise<void> =>
  phone.evaluate(() => {
    globalThis.areCountdownsHeld = false;
  });
