/** How much a picture is enlarged, and how far its middle has been moved. */
export interface Zoom {
  scale: number;
  x: number;
  y: number;
}

/** The fingers on the screen: the point between them, and their distance. */
export interface Grip {
  x: number;
  y: number;
  spread: number;
}

interface Size {
  width: number;
  height: number;
}

export const UNZOOMED: Zoom = { scale: 1, x: 0, y: 0 };

const MAX_SCALE = 5;

const between = (value: number, limit: number): number => Math.max(-limit, Math.min(value, limit));

/** The grip of one or two fingers, measured from the centre of the screen. */
export const gripOf = (
  touches: readonly { pageX: number; pageY: number }[],
  { width, height }: Size,
): Grip => {
  const [first = { pageX: 0, pageY: 0 }, second = first] = touches;
  return {
    x: (first.pageX + second.pageX - width) / 2,
    y: (first.pageY + second.pageY - height) / 2,
    spread: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY) || 1,
  };
};

/**
 * The new zoom after the fingers have moved: the same part of the picture stays under them, and the picture can't
 * leave the centre of the screen.
 */
export const follow = (zoom: Zoom, from: Grip, to: Grip, { width, height }: Size): Zoom => {
  const scale = Math.max(1, Math.min((zoom.scale * to.spread) / from.spread, MAX_SCALE));
  const growth = scale / zoom.scale;
  return {
    scale,
    x: between(to.x - (from.x - zoom.x) * growth, ((scale - 1) * width) / 2),
    y: between(to.y - (from.y - zoom.y) * growth, ((scale - 1) * height) / 2),
  };
};
