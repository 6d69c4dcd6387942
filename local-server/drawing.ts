import { crc32, deflateSync } from 'node:zlib';

/** A coloured area of a drawing. Later shapes cover earlier ones. */
export interface Shape {
  colour: string;
  covers(x: number, y: number): boolean;
}

type Bounds = [left: number, top: number, width: number, height: number];

/** A rectangle with round corners. */
export const box = (colour: string, [left, top, width, height]: Bounds, corner = 0): Shape => ({
  colour,
  covers: (x, y) => {
    const outsideX = Math.max(left + corner - x, x - (left + width - corner), 0);
    const outsideY = Math.max(top + corner - y, y - (top + height - corner), 0);
    return outsideX ** 2 + outsideY ** 2 <= corner ** 2;
  },
});

/** An ellipse, turned clockwise around its centre by an angle in degrees. */
export const ellipse = (colour: string, [left, top, width, height]: Bounds, angle = 0): Shape => {
  const [cos, sin] = [Math.cos((angle * Math.PI) / 180), Math.sin((angle * Math.PI) / 180)];
  return {
    colour,
    covers: (x, y) => {
      const [dx, dy] = [x - left - width / 2, y - top - height / 2];
      return ((dx * cos + dy * sin) / width) ** 2 + ((dy * cos - dx * sin) / height) ** 2 <= 0.25;
    },
  };
};

/** The positions of the samples taken in a pixel, on each axis. They make edges smooth. */
const SAMPLES = [0.125, 0.375, 0.625, 0.875];

/** Red, green, blue and opacity of a pixel, as the average of its samples. */
const pixel = (shapes: Shape[], left: number, top: number): number[] => {
  const seen: number[] = [];
  for (const dx of SAMPLES)
    for (const dy of SAMPLES) {
      const shape = shapes.findLast(({ covers }) => covers(left + dx, top + dy));
      if (shape) seen.push(Number.parseInt(shape.colour.slice(1), 16));
    }
  const mean = (shift: number) =>
    seen.reduce((sum, colour) => sum + ((colour >> shift) & 255), 0) / (seen.length || 1);
  return [mean(16), mean(8), mean(0), (255 * seen.length) / SAMPLES.length ** 2];
};

/**
 * Draws a line of pixels, with the filter byte of PNG before it. Only pixels at an edge are sampled, since the server
 * can answer nothing while it draws.
 */
const line = (shapes: Shape[], width: number, y: number): Buffer => {
  const bytes = Buffer.alloc(1 + 4 * width);
  const shapeAt = (left: number, top: number) => shapes.findLast(({ covers }) => covers(left, top));
  /** The shape along the right side of the last pixel; null if there is an edge. */
  let last: Shape | undefined | null = null;
  let wasPlain = false;
  for (let x = 0; x < width; x += 1) {
    const [above, below] = [shapeAt(x + 1, y), shapeAt(x + 1, y + 1)];
    const isPlain: boolean = above === below && above === last;
    const place = 1 + 4 * x;
    if (isPlain && wasPlain) bytes.writeUInt32BE(bytes.readUInt32BE(place - 4), place);
    else bytes.set(pixel(shapes, x, y), place);
    wasPlain = isPlain;
    last = above === below ? above : null;
  }
  return bytes;
};

const chunk = (name: string, data: Buffer): Buffer => {
  const content = Buffer.concat([Buffer.from(name), data]);
  const [length, checksum] = [Buffer.alloc(4), Buffer.alloc(4)];
  length.writeUInt32BE(data.length);
  checksum.writeUInt32BE(crc32(content));
  return Buffer.concat([length, content, checksum]);
};

/** Draws shapes on a transparent background, as a PNG file. */
export const drawPng = (width: number, height: number, shapes: Shape[]): Buffer => {
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  // Eight bits for each colour, and opacity.
  header.set([8, 6], 8);
  const lines = Array.from({ length: height }, (_line, y) => line(shapes, width, y));
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(Buffer.concat(lines))),
    chunk('IEND', Buffer.alloc(0)),
  ]);
};
