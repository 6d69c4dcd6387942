/*
 * Runs `eraseVideoFacts` on buffers in memory: a video built box by box, inputs that are no video,
 * and a real file. `open` writes into the given buffer itself, so the tests compare it with a copy
 * made before.
 */
import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { eraseVideoFacts } from './videoFacts';

const open = (bytes: Buffer) => ({
  offset: 0,
  size: bytes.length,
  readBytesSync(length: number) {
    this.offset += length;
    return bytes.subarray(this.offset - length, this.offset);
  },
  writeBytesSync(added: Uint8Array) {
    bytes.set(added, this.offset);
  },
});

const box = (name: string, ...content: Buffer[]): Buffer => {
  const length = Buffer.alloc(4);
  length.writeUInt32BE(8 + Buffer.concat(content).length);
  // In Latin-1 `©` is one byte; UTF-8 would need two and make the name five bytes long.
  return Buffer.concat([length, Buffer.from(name, 'latin1'), ...content]);
};

/** A box whose length takes more room, as that of a long film. */
const longBox = (name: string, content: Buffer): Buffer => {
  const length = Buffer.alloc(8);
  // 16 bytes precede the content: the mark 1, the name and this length. The film's 22 bytes give
  // 38.
  length.writeBigUInt64BE(BigInt(16 + content.length));
  return Buffer.concat([Buffer.from([0, 0, 0, 1]), Buffer.from(name), length, content]);
};

it('a video no longer tells where it was taken, and its film stays as it was', () => {
  const place = Buffer.from('+22.3193+114.1694/');
  const film = longBox('mdat', Buffer.from('the film, udta and all'));
  const video = Buffer.concat([
    box('ftyp', Buffer.from('qt  ')),
    film,
    box(
      'moov',
      box('mvhd', Buffer.alloc(4)),
      box('trak', box('meta', place)),
      box('udta', box('©xyz', place)),
    ),
  ]);
  const before = Buffer.from(video);
  eraseVideoFacts(open(video));
  expect(video).toHaveLength(before.length);
  expect(before.includes(place)).toBe(true);
  expect(video.includes(place)).toBe(false);
  expect(video.includes(film)).toBe(true);
  expect(video.includes('mvhd')).toBe(true);
});

it('leaves alone what is no such video', () => {
  // The text's first four bytes read as a length far beyond its end, the empty buffer has no head,
  // and the zeros give length 0, with which the loop would never advance.
  for (const bytes of [Buffer.from('a short text about a film'), Buffer.alloc(0), Buffer.alloc(40)]) {
    const before = Buffer.from(bytes);
    eraseVideoFacts(open(bytes));
    expect(bytes).toEqual(before);
  }
  const video = readFileSync('local-server/seeds/media/video.mp4');
  eraseVideoFacts(open(video));
  expect([video.includes('udta'), video.includes('stbl')]).toEqual([false, true]);
});
