/*
 * Checks, with a clock moved by hand, that a touch clears only those screens of the system that
 * have been open for long.
 */
import { afterEach, expect, it } from 'vitest';
import { now, setClock } from './clock';
import { systemScreen, whileSystemScreen } from './systemScreen';

afterEach(() => setClock(Date.now()));

it('the app’s layers come back when it is touched, though a closed screen of the system has never answered', async () => {
  const answers: (() => void)[] = [];
  const first = whileSystemScreen(() => new Promise<void>((resolve) => answers.push(resolve)));
  systemScreen.appTouched();
  expect(systemScreen.isOpen()).toBe(true);
  setClock(now() + 6000);
  const second = whileSystemScreen(() => new Promise<void>((resolve) => answers.push(resolve)));
  // The first screen's 6000 ms exceed the limit of 5000, so it is dropped; the second has just
  // opened and stays.
  systemScreen.appTouched();
  expect(systemScreen.isOpen()).toBe(true);
  // A late answer removes only its own screen's entry.
  answers[0]?.();
  await first;
  expect(systemScreen.isOpen()).toBe(true);
  answers[1]?.();
  await second;
  expect(systemScreen.isOpen()).toBe(false);

  whileSystemScreen(() => new Promise(() => {}));
  setClock(now() + 6000);
  systemScreen.appTouched();
  expect(systemScreen.isOpen()).toBe(false);
});
