/*
 * Checks the sizes that `redrawPhotos` gives, with a manipulator that only calculates.
 */
import { expect, it, vi } from 'vitest';
import { redrawPhotos } from './photoScaling';

interface Size {
  width: number;
  height: number;
}

// The address itself holds the size as JSON, and `resize` starts a new drawing of the size asked
// for.
vi.mock('expo-image-manipulator', () => {
  const draw = (size: Size): object => ({
    resize: draw,
    renderAsync: async () => ({ ...size, saveAsync: async () => size, release() {} }),
    release() {},
  });
  return {
    ImageManipulator: { manipulate: (uri: string) => draw(JSON.parse(uri)) },
    SaveFormat: {},
  };
});

// The limit is 16,000,000 pixels. 4000 × 4000 meets it exactly and stays; 12,000 × 9000 is scaled
// by √(16/108) ≈ 0.385 and rounded down.
it.each([
  ['a camera’s photo keeps its size', { width: 4000, height: 4000 }, { width: 4000, height: 4000 }],
  ['a very large photo becomes smaller', { width: 12_000, height: 9000 }, { width: 4618, height: 3464 }],
  [
    'a long screenshot stays wide enough to be read',
    { width: 1080, height: 24_000 },
    { width: 848, height: 18_856 },
  ],
])('%s', async (_name, size, drawn) => {
  expect(await redrawPhotos([{ uri: JSON.stringify(size) }])).toMatchObject([drawn]);
});
