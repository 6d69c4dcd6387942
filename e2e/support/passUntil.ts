import type { Page } from 'playwright-core';
import { expect } from 'vitest';

/** Moves the phone's clock on, step by step, until `isSo` returns true. The phone's `clock` must be installed. */
export const passUntil = (phone: Page, isSo: () => Promise<boolean>): Promise<void> =>
  expect
    .poll(async () => (await isSo()) || phone.clock.fastForward(2500), { timeout: 60_000, interval: 100 })
    .toBe(true);
