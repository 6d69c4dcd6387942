import type { Page } from 'playwright-core';
import { expect } from 'vitest';

/** Lets the link's waits and pauses go by, one at a time, on a phone whose `clock` is installed. */
export const passUntil = (phone: Page, isSo: () => Promise<boolean>): Promise<void> =>
  expect
    .poll(async () => (await isSo()) || phone.clock.fastForward(2500), { timeout: 60_000, interval: 100 })
    .toBe(true);
