/*
 * Checks which poster a configuration yields, by greeting or by key, and when it carries the
 * `verifyCode`.
 */
import { expect, it } from 'vitest';
import { greetingPoster, posterOfKey } from './choosePoster';

const itemList = [{ analyticsKey: 'a' }, { analyticsKey: 'b' }, { analyticsKey: 'c', redirect: 'coupon' }];

// The time picks by remainder: 4 % 3 is 1, so mode 1 greets with 'b', but mode 2 with nothing, as
// 'b' has no `redirect`.
it.each([
  [0, 4, 'a', 'v1'],
  [1, 3, 'a', undefined],
  [1, 4, 'b', undefined],
  [2, 4, undefined, undefined],
  [2, 5, 'c', undefined],
])('mode %i at %i ms greets with %s', (mode, time, key, verifyCode) => {
  const poster = greetingPoster({ mode, verifyCode: 'v1', itemList }, time);
  expect([poster?.item.analyticsKey, poster?.verifyCode]).toEqual([key, verifyCode]);
});

it("does not count another poster's confirmation for the one that waits for its own", () => {
  const config = { mode: 0, verifyCode: 'v1', itemList };
  expect(['a', 'b', 'x'].map((key) => posterOfKey(config, key))).toEqual([
    { item: itemList[0], verifyCode: 'v1' },
    { item: itemList[1] },
    undefined,
  ]);
});
