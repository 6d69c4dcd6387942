/*
 * Replays scroll events in order and checks after which of them the scrolling counts as the
 * finger's.
 */
import { expect, it } from 'vitest';
import { createFingerScroll } from './fingerScroll';

it('counts what a finger scrolls, also when it stops a rolling list, and nothing after that', () => {
  const { events, isByFinger } = createFingerScroll();
  const after = (event: keyof typeof events) => {
    events[event]();
    return isByFinger();
  };
  expect(isByFinger()).toBe(false);
  expect(after('onScrollBeginDrag')).toBe(true);
  events.onScrollEndDrag();
  expect(after('onMomentumScrollBegin')).toBe(true);
  // The finger lands before the rolling ends, so that end must not clear the hold.
  events.onScrollBeginDrag();
  expect(after('onMomentumScrollEnd')).toBe(true);
  expect(after('onScrollEndDrag')).toBe(false);
});
