/*
 * Starts a wait as user 1001, changes the user while it is pending, and then checks whether its
 * answer still gets through.
 */
import { expect, it } from 'vitest';
import { AppStatusManager } from './AppStatusManager';
import { whileSameUser } from './whileSameUser';

it.each([
  ['goes on for the same user, who has logged in again', 1001, 'photo'],
  ['ends with the session', null, undefined],
  ['ends before another user', 1002, undefined],
])('what waited outside the app %s', async (_case, next, taken) => {
  AppStatusManager.setId(1001);
  let answer = (_photo: string): void => {};
  let result: string | undefined;
  const wait = new Promise<string>((resolve) => {
    answer = resolve;
  });
  whileSameUser(wait).then((photo) => {
    result = photo;
  });
  AppStatusManager.setId(null);
  AppStatusManager.setId(next);
  answer('photo');
  // The timer fires after the pending promise callbacks, so an answer that was let through is in
  // `result` by now.
  await new Promise((resolve) => setTimeout(resolve));
  expect(result).toBe(taken);
});
