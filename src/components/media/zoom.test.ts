/*
 * Checks the zoom that follows from two grips on a screen of 400 by 800.
 */
import { describe, expect, it } from 'vitest';
import { follow, gripOf, UNZOOMED } from './zoom';

const screen = { width: 400, height: 800 };

const grip = (...points: [x: number, y: number][]) =>
  gripOf(
    points.map(([pageX, pageY]) => ({ pageX, pageY })),
    screen,
  );

describe('a picture under the fingers', () => {
  it('grows around the point between them', () => {
    // The centre stays at x = 100 while the spread goes from 100 to 200, so the scale is 2 and x
    // is 100 - 100 * 2 = -100.
    const zoom = follow(UNZOOMED, grip([250, 400], [350, 400]), grip([200, 400], [400, 400]), screen);
    expect(zoom).toEqual({ scale: 2, x: -100, y: 0 });
  });

  it('moves with one finger as far as its edge', () => {
    const zoomed = { scale: 2, x: 0, y: 0 };
    expect(follow(zoomed, grip([100, 100]), grip([150, 80]), screen)).toEqual({ scale: 2, x: 50, y: -20 });
    // At scale 2 the limit is (2 - 1) * 400 / 2 = 200; at scale 1 it is 0, so nothing moves.
    expect(follow(zoomed, grip([0, 0]), grip([400, 0]), screen)).toMatchObject({ x: 200 });
    expect(follow(UNZOOMED, grip([200, 100]), grip([200, 700]), screen)).toEqual(UNZOOMED);
  });

  it('never gets smaller than the screen', () => {
    const zoom = follow({ scale: 2, x: 100, y: 0 }, grip([0, 0], [300, 0]), grip([100, 0], [110, 0]), screen);
    expect(zoom.scale).toBe(1);
    // The limit of 0 yields -0 here, which `toBe(0)` would not accept.
    expect(zoom.x).toBeCloseTo(0);
  });
});
